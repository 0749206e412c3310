/*
 * Draws the room's text field, with a switch for flying comments where there are any and a
 * character count. The text and the modes live in the room's input, not here: typing and focusing
 * write to it, and its values come back as props. Focus goes both ways: a mention, for instance,
 * sets isTyping and the effect focuses the field, while focusing the field by touch sets isTyping.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { useKeysGivenBack } from '@/platform/focus';
import { IconButton } from '@/ui/IconButton';
import { MessageField } from '@/ui/MessageField';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import { useScene } from '../../room/useScene';
import { isFree, longestBullet } from '../state/bullets';

const LONGEST_OF_HOST = 2000;
const LONGEST = 50;

/** The field for messages and paid comments. */
export function RoomField({ hasBullets }: { hasBullets: boolean }) {
  const { isHost, input } = useRoom();
  const me = useUser();
  const { text, isTyping, isBullet, selectedBullet } = input.use();
  const isOverVideo = useScene() === 'video';
  // Stays undefined in comment mode too if the member's list of kinds is absent; then the limit is
  // longestBullet's default of 30 and the placeholder is the usual one.
  const bullet = isBullet ? me?.bulletsInfo?.[selectedBullet] : undefined;
  const longest = isHost || me?.isAdmin ? LONGEST_OF_HOST : LONGEST;

  const place = useRef<View>(null);
  useKeysGivenBack(place);
  // Speakers open the field by its button.
  useEffect(() => {
    // Effects run after refs are set, so the field is there even if isTyping was already true at
    // the first render.
    if (isTyping) input.field.current?.focus();
  }, [isTyping, input]);

  function placeholder(): string {
    if (!bullet) return Strings.liveComment_placeholder;
    return isFree(selectedBullet, me)
      ? Strings.livecomment_bulletCommentsVLevel10Placeholder
      : Strings.formatString(Strings.livecomment_bulletCommentsPricePlaceholder, bullet.coin ?? 0);
  }
  // The count appears only for a kind with its own text_limit: 'wow' under a limit of 5 gives 3/5.
  // It counts UTF-16 units, as the cut in fitting does, so an emoji such as 😀 counts as 2.
  return (
    <View ref={place} style={[styles.place, isOverVideo && styles.overVideo]}>
      {hasBullets && (
        <IconButton
          icon="icon_bullet"
          size={20}
          label={Strings.bulletComment}
          aria-pressed={isBullet}
          color={isBullet ? olBlue : 'white'}
          onPress={input.switchBullet}
        />
      )}
      <View style={[styles.field, hasBullets && styles.beside]}>
        <MessageField
          ref={(field) => {
            input.field.current = field;
          }}
          value={text}
          // With a hardware keyboard, typing goes on after sending.
          onChangeText={(next) =>
            input.change({ text: next, isTyping: input.field.current?.isFocused() ?? false })
          }
          maxLength={isBullet ? longestBullet(bullet) : longest}
          placeholder={placeholder()}
          autoCorrect={false}
          autoComplete="off"
          onFocus={() => input.change({ isTyping: true })}
          onSend={input.send}
        />
      </View>
      {Boolean(bullet?.text_limit) && text !== '' && (
        <Text
          style={[textStyles.caption, styles.count]}
        >{`${text.length}/${bullet?.text_limit}`}</Text>
      )}
    </View>
  );
}

const { olBlue, space, surface, touch } = getTheme();
const styles = StyleSheet.create({
  place: {
    flex: 1,
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderRadius: touch / 2,
    backgroundColor: surface.fill,
  },
  overVideo: { backgroundColor: 'rgba(0,0,0,0.5)' },
  field: { flex: 1, minHeight: touch, flexDirection: 'row', alignItems: 'center' },
  beside: { marginStart: -space.m },
  count: { alignSelf: 'center', paddingEnd: space.m },
});
