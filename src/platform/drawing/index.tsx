/*
 * Shows an SVG and, through the handle in `ref`, exports it as a JPEG. The mounted drawing renders
 * itself to a base64 PNG, which goes through a file in the cache folder to the image manipulator;
 * the address of its JPEG is the result. Taking a picture before the drawing is mounted rejects.
 */
import { File, Paths } from 'expo-file-system';
import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { type Svg, SvgXml } from 'react-native-svg';
import type { DrawingHandle, DrawingProps, Vector } from './types';

/** Shows a vector drawing, and can save it as a picture. */
export function Drawing({ of, label, fills = false, style, ref }: DrawingProps) {
  const drawn = useRef<Svg>(null);
  useImperativeHandle(
    ref,
    (): DrawingHandle => ({ take: (scale) => take(drawn.current, of, scale) }),
  );
  return (
    <View role="img" accessible={Boolean(label)} aria-label={label} style={style}>
      <SvgXml
        xml={of.svg}
        override={{
          ref: drawn,
          width: '100%',
          height: '100%',
          preserveAspectRatio: fills ? 'xMidYMid slice' : 'xMidYMid meet',
        }}
      />
    </View>
  );
}

async function take(drawn: Svg | null, { width, height }: Vector, scale: number) {
  if (!drawn) throw new Error('The drawing is not shown');
  // The size comes from the vector, not from the view: 300 by 200 at scale 2 asks for 600 by 400.
  const size = { width: width * scale, height: height * scale };
  const png = new File(Paths.cache, 'drawing.png');
  const content = await new Promise<string>((resolve) => drawn.toDataURL(resolve, size));
  png.write(content, { encoding: 'base64' });
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const picture = await ImageManipulator.manipulate(png.uri).renderAsync();
  return (await picture.saveAsync({ format: SaveFormat.JPEG, compress: 1 })).uri;
}
