import LottieView from 'lottie-react-native';
import { movementWanted } from '../movement';
import { speedFor, type VectorAnimationProps, type VectorDocument } from './types';

export { isVectorDocument, type VectorDocument } from './types';

/** Resolves when an animation would be seen at once. */
export const readyToPlay = async (_document: VectorDocument): Promise<void> => {};

/** For members who want no movement the last picture stands. */
export const VectorAnimation = ({
  document,
  loops = false,
  progress = movementWanted() ? undefined : 0.999,
  ms,
  onFinish,
  fit = 'contain',
  style,
}: VectorAnimationProps) => (
  <LottieView
    source={document as never}
    autoPlay={progress === undefined}
    loop={loops}
    progress={progress}
    speed={speedFor(document, ms)}
    resizeMode={fit}
    // One that was taken away tells its end too.
    onAnimationFinish={(isCancelled) => !isCancelled && onFinish?.()}
    style={[{ pointerEvents: 'none' }, style]}
  />
);
