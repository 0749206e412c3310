import { createElement } from 'react';
import type { TextProps } from 'react-native';
import { isAndroid } from '../os';
import { withLineHeight } from './withLineHeight';

const library: typeof import('react-native') = require('react-native');
const { Text } = library;
const FixedText = (props: TextProps) =>
  createElement(Text, {
    allowFontScaling: false,
    ...props,
    style: isAndroid ? withLineHeight(props.style) : props.style,
  });

/**
 * Texts keep their size whatever font size the phone is set to. React Native has no setting for it, so every
 * `Text` that is imported from it from now on has the property.
 */
export const keepFontSizes = (): void =>
  void Object.defineProperty(library, 'Text', { value: FixedText });
