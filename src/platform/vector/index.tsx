import LottieView from 'lottie-react-native';
import { movementWanted } from '../movement';
import { speedFor, type VectorAnimationProps, type VectorDocument } from './types';

export { isVectorDocument, type VectorDocument } from './types';

/** Resolves when an animation can start at once. */
export const readyToPlay = async (_document: VectorDocument): Promise<void> => {};

/** Members who want no movement see the last frame. */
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
    // Also called for a removed animation.
    onAnimationFinish={(isCancelled) => !isCancelled && onFinish?.()}
    style={[{ pointerEvents: 'none' }, style]}
  />
);
