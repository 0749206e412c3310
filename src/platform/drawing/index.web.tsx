import { useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { DrawingHandle, DrawingProps, Vector } from './types';

/** A drawing by itself lacks the page's fonts, and would use serifs. */
const addressOf = ({ svg }: Vector) =>
  `data:image/svg+xml,${encodeURIComponent(svg.replace('<svg', '<svg font-family="sans-serif"'))}`;

/** Shows a vector drawing, and can save it as a picture. */
export function Drawing({ of, label = '', fills = false, style, ref }: DrawingProps) {
  useImperativeHandle(ref, (): DrawingHandle => ({ take: (scale) => take(of, scale) }));
  const objectFit = fills ? 'cover' : 'contain';
  return (
    <View style={style}>
      <img
        src={addressOf(of)}
        alt={label}
        draggable={false}
        style={{ width: '100%', height: '100%', objectFit }}
      />
    </View>
  );
}

async function take(of: Vector, scale: number) {
  const image = new Image();
  image.src = addressOf(of);
  await image.decode();
  const canvas = document.createElement('canvas');
  canvas.width = of.width * scale;
  canvas.height = of.height * scale;
  canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', 1);
}
