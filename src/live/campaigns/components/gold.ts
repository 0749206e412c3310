import { StyleSheet } from 'react-native';

/** The main button of a red envelope. */
export const gold = StyleSheet.create({
  button: { backgroundColor: 'rgb(255, 186, 54)' },
  text: { color: '#3A1408' },
});
