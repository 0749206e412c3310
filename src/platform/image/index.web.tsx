import type { CSSProperties } from 'react';
import {
  type ImageLoadEvent,
  type ImageProps,
  type ImageStyle,
  type ImageURISource,
  StyleSheet,
  View,
  type ViewProps,
} from 'react-native';

const fits: Record<NonNullable<ImageProps['resizeMode']>, CSSProperties['objectFit']> = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
  none: 'none',
  repeat: 'none',
};

const sizes: { [fit: string]: string } = { fill: '100% 100%', cover: 'cover' };

/** A picture that is filled with one colour. */
const formOf = (uri: string, fit = 'cover', ink: string): CSSProperties => ({
  objectPosition: '-9999px',
  backgroundColor: ink,
  mask: `url("${uri}") center / ${sizes[fit] ?? 'contain'} no-repeat`,
});

/**
 * Replaces the library's `Image` in browsers (see metro.config.js), which draws each picture three times and measures
 * the page for it. On a slow phone that took half of the time of opening a list of faces.
 */
export default function Image({
  source,
  resizeMode,
  tintColor,
  blurRadius,
  alt,
  'aria-label': label = alt,
  onLoad,
  onError,
  style,
  ...props
}: ImageProps) {
  const { uri, width, height } = (source ?? {}) as ImageURISource;
  const own: ImageStyle = StyleSheet.flatten(style) ?? {};
  const objectFit = fits[resizeMode ?? own.resizeMode ?? 'cover'];
  const ink = (tintColor ?? own.tintColor) as string | undefined;
  return (
    <View
      {...(props as ViewProps)}
      // Without a role on the frame, screen readers would read the label twice.
      aria-label={props.role && label}
      style={[styles.frame, { width, height }, style as object, ofPicture]}
    >
      {uri && (
        <img
          // Otherwise the last picture stays until the next one has loaded.
          key={uri}
          alt=""
          aria-label={label}
          src={uri}
          draggable={false}
          onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) => {
            const source = { uri, width: naturalWidth, height: naturalHeight };
            onLoad?.({ nativeEvent: { source } } as ImageLoadEvent);
          }}
          onError={onError as never}
          style={{
            ...fills,
            objectFit,
            ...(blurRadius && { filter: `blur(${blurRadius}px)` }),
            ...(ink && formOf(uri, objectFit, ink)),
          }}
        />
      )}
    </View>
  );
}

const load = (uri: string) =>
  new Promise<HTMLImageElement>((resolve, reject) => {
    const picture = new globalThis.Image();
    picture.onload = () => resolve(picture);
    picture.onerror = reject;
    picture.src = uri;
  });

Image.prefetch = (uri: string) => load(uri).then(() => true);
Image.getSize = (
  uri: string,
  tell: (width: number, height: number) => void,
  fail?: (reason: unknown) => void,
) =>
  void load(uri).then(({ naturalWidth, naturalHeight }) => tell(naturalWidth, naturalHeight), fail);

const fills = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;
/** The frame ignores these. */
const ofPicture = { resizeMode: null, tintColor: null } as object;
const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
