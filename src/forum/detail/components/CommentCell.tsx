/*
 * Draws one comment: the author's line with the time, a menu button where there is a menu, and a
 * body chosen by the fields that the comment carries. Presses are first reported to
 * `buttonClickEvent` and then passed to the caller, who opens the profile or the menu.
 */
import { useMemo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { CommentJson } from '@/api/routes/forum';
import { readable } from '@/core/readable';
import { getTheme } from '@/core/Theme';
import { CommentCellBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { VoiceCell } from '@/media/VoiceCell';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import { CansLabel } from '@/ui/CansLabel';
import { textStyles } from '@/ui/textStyles';
import { Byline } from '../../components/Byline';
import { MoreButton } from '../../components/MoreButton';
import { PressableCard } from '../../components/PressableCard';
import { catnipText } from '../../state/counts';
import { getTimeHint } from '../../state/getTimeHint';

interface CommentCellProps {
  comment: CommentJson;
  goProfile: (author: User) => void;
  /** Absent where the comment has no menu. */
  openMenu?: () => void;
  visible: boolean;
  buttonClickEvent: (button: string) => void;
}

/** A comment: text, a voice or a present. */
export function CommentCell({
  comment,
  goProfile,
  openMenu,
  visible,
  buttonClickEvent,
}: CommentCellProps) {
  const { user, created_at, user_edited } = comment;
  // Mapped again only when the `user` object changes, not at each render. As a hook it has to stay
  // above the early return.
  const author = useMemo(() => ModelMapper(user, User), [user]);
  // The byline and the profile press both need an author, so without one the cell stays an empty
  // view.
  if (!author) return <View />;

  function openProfile(to: User) {
    buttonClickEvent(CommentCellBtn.CommentUserDetail);
    goProfile(to);
  }
  // Undefined without `openMenu`: the card then gets no press handler and the more button is left
  // out. With a menu, card and button share this handler and so report the same button name.
  const press =
    openMenu &&
    (() => {
      buttonClickEvent(CommentCellBtn.CommentCellLongPress);
      openMenu();
    });
  return (
    <PressableCard onPress={press} style={styles.cell}>
      <View style={styles.head}>
        <Byline author={author} onPress={() => openProfile(author)}>
          <Text style={textStyles.small}>
            {getTimeHint(created_at)}
            {user_edited && Strings.isEditComment}
          </Text>
        </Byline>
        {press && <MoreButton onPress={press} />}
      </View>
      <View style={styles.body}>
        <Body comment={comment} visible={visible} />
      </View>
    </PressableCard>
  );
}

/**
 * A voice wins over a present, and a present over plain text. A comment with both a voice and a
 * message therefore shows only the voice, and one with none of the three shows an empty text.
 */
function Body({ comment, visible }: Pick<CommentCellProps, 'comment' | 'visible'>) {
  const { message = '', voice, present } = comment;
  if (voice) return <VoiceCell value={voice} evenShort visible={visible} />;
  if (!present) return <Text style={[textStyles.body, styles.words]}>{readable(message)}</Text>;
  // `Boolean` matters for a present with a `catnip` of 0: `0 && …` would yield the number 0, which
  // React Native refuses to render outside a Text. As false it draws nothing, and the message and
  // picture still show.
  return (
    <View style={styles.present}>
      <Text style={[textStyles.body, styles.words, styles.given]}>{message}</Text>
      {Boolean(present.catnip) && <CansLabel cans={catnipText(present.catnip ?? 0)} color={PINK} />}
      {present.image_url && (
        <Image source={{ uri: present.image_url, cache: 'force-cache' }} style={styles.picture} />
      )}
    </View>
  );
}

const PINK = getTheme().heart;
const { space } = getTheme();
const styles = StyleSheet.create({
  cell: { paddingHorizontal: space.l, paddingTop: space.m },
  head: { flexDirection: 'row', alignItems: 'center', marginStart: -space.xs },
  // Under the name, beside the face.
  body: { alignItems: 'flex-start', paddingStart: 52 },
  present: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  // Long addresses break at the edge.
  words: { maxWidth: '100%' },
  given: { color: PINK },
  picture: { width: 48, height: 48 },
});
