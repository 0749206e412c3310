/*
 * Shows the sender's text as a link in a normal speech line. The same text is what openStoreLink
 * receives on a press, so what is read and what is opened stay equal.
 */
import { StyleSheet, Text } from 'react-native';
import { quietly } from '@/core/quietly';
import type { LineProps } from '../ChatLine';
import { openStoreLink } from '../state/openStoreLink';
import { Bubble } from './Bubble';
import { LineText } from './LineText';

/** A link to the store in somebody's message. */
export const StoreLink = ({ line: { user, text = '' } }: LineProps) => (
  <Bubble>
    <LineText isSpeech sender={user}>
      <Text role="link" style={styles.link} onPress={() => quietly(() => openStoreLink(text))}>
        {text}
      </Text>
    </LineText>
  </Bubble>
);

const styles = StyleSheet.create({ link: { color: 'rgb(74,147,229)' } });
