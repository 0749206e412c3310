import { createElement } from 'react';
import type { TextInputProps, TextProps } from 'react-native';
import { isAndroid } from '../os';
import { withLineHeight } from './withLineHeight';

const library: typeof import('react-native') = require('react-native');
const { Text, TextInput } = library;
const FixedText = (props: TextProps) =>
  createElement(Text, {
    allowFontScaling: false,
    ...props,
    style: isAndroid ? withLineHeight(props.style) : props.style,
  });
const FixedInput = (props: TextInputProps) =>
  createElement(TextInput, { allowFontScaling: false, ...props });

/**
 * Keeps the size of texts and fields, whatever font size the phone is set to. React Native has no setting for it: all
 * that are imported afterwards have the property.
 */
export function keepFontSizes(): void {
  Object.defineProperty(library, 'Text', { value: FixedText });
  Object.defineProperty(library, 'TextInput', { value: FixedInput });
}
