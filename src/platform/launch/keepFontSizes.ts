import { createElement } from 'react';
import type { TextProps } from 'react-native';

const library: typeof import('react-native') = require('react-native');
const { Text } = library;
const FixedText = (props: TextProps) => createElement(Text, { allowFontScaling: false, ...props });

/**
 * Texts keep their size whatever font size the phone is set to. React Native has no setting for it, so every
 * `Text` that is imported from it from now on has the property.
 */
export const keepFontSizes = (): void =>
  void Object.defineProperty(library, 'Text', { value: FixedText });
