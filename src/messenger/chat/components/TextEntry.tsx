/*
 * Shows a text message in a bubble as one selectable text. The words pass through readable and
 * then linkParts; a part with an href becomes an underlined nested Text that opens it, and the
 * other parts stay plain strings in the same flow.
 */
import { Text } from 'react-native';
import { quietly } from '@/core/quietly';
import { readable } from '@/core/readable';
import { openUrl } from '@/platform/links';
import { linkParts } from '../state/linkParts';
import { Bubble } from './Bubble';
import { bubbleStyles } from './bubbleStyles';
import type { EntryProps } from './EntryProps';

export const TextEntry = ({ message, isOwn }: EntryProps) => (
  <Bubble isOwn={isOwn}>
    <Text selectable style={bubbleStyles.text}>
      {linkParts(readable(message.text ?? '')).map(({ text, href }, place) =>
        href ? (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: a text's parts never change places
            key={place}
            role="link"
            onPress={() => quietly(() => openUrl(href))}
            style={{ textDecorationLine: 'underline' }}
          >
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  </Bubble>
);
