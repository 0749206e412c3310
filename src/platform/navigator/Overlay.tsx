export { FullWindowOverlay as Overlay } from 'react-native-screens';
