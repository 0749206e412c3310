/*
 * Lays a comment bar over the list and sends what is written in it. The text is a draft kept under
 * the post's comment place, so the field, the emoji buttons and the check after a late arrival
 * work on the same words. Sending runs through `once`, whose busy flag locks the field and the
 * button. Success puts the comment on the post, empties the draft and closes the bar; failure
 * shows an alert and leaves the bar open.
 */
import { StyleSheet, Text, View } from 'react-native';
import { draftFor } from '@/core/drafts';
import { getTheme } from '@/core/Theme';
import { useDraft } from '@/core/useDraft';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useUser } from '@/core/useUser';
import { within } from '@/i18n/direction';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { oneStop } from '@/platform/focus';
import { Glide } from '@/platform/glide';
import { Pressable } from '@/platform/pressable';
import { Avatar } from '@/ui/Avatar';
import { Alerts } from '@/ui/dialogs/Alerts';
import { faceOf } from '@/ui/faceOf';
import { MessageField } from '@/ui/MessageField';
import { SendButton } from '@/ui/SendButton';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { authorOf, spansOf } from '../../state/author';
import { ForumUpdateStore } from '../../state/ForumUpdateStore';
import { commentPlace, sendComment } from '../../state/sendComment';
import { useForumPage } from '../state/ForumPage';

/**
 * Each sign is also the React key of its button, so none may appear twice.
 */
const EMOJI = ['👍', '😂', '😍', '❤️', '😭', '🎂'];

/** A comment field in the list. Refused text stays in it. */
export function QuickCommentBar({ post, close }: { post: ArticleJson; close: () => void }) {
  const { buttonClickEvent } = useForumPage();
  const user = useUser();
  const [text, setText] = useDraft(commentPlace(post));
  const { isBusy, once } = useOneAtATime();
  // Text of blanks only becomes empty here, which keeps the button from being ready and stops
  // `send`.
  const message = text.trim();

  const send = () =>
    once(async () => {
      // Reported before the check for empty text, so an attempt without words is reported too,
      // though nothing is sent.
      buttonClickEvent('SendComment');
      if (!message) return;
      // Builds on the newest stored post, not on the `post` prop: the stored one may already have
      // a higher comment count, which a copy of the prop would set back.
      const show = () =>
        ForumUpdateStore.addUpdateForum({
          ...ForumUpdateStore.newest(post),
          tempComment: message,
        });
      // Handed to `sendComment` for a comment that proves to be there after its sending seemed to
      // fail. `message` is still the text of that press, so the right words are shown. The draft
      // is read afresh, since `text` in this closure is as old as the press.
      function arrive() {
        show();
        // The member may have gone on writing.
        if (!draftFor(commentPlace(post))) close();
      }
      try {
        await sendComment(post, { message, voice_id: '' }, { arrive });
      } catch (error) {
        // Returning here keeps the steps below for success only, so refused words are neither
        // shown on the post nor cleared.
        Alerts.failure(error);
        return;
      }
      show();
      // The draft outlives the bar, so closing alone would bring the sent words back at the next
      // opening.
      setText('');
      close();
    });

  const words = spansOf(post)
    .map((span) => span.text)
    .join('');
  return (
    <View style={styles.layer}>
      <Pressable role="button" aria-label={Strings.cancel} onPress={close} style={styles.rest} />
      <Glide from={{ translateY: 106, opacity: 0 }} to={{ translateY: 0, opacity: 1 }} ms={300}>
        <View style={styles.bar}>
          <Text numberOfLines={1} style={[textStyles.small, styles.post]}>
            <Text style={styles.author}>{within(words, authorOf(post).name ?? '')}</Text> {words}
          </Text>
          <View {...oneStop} style={styles.emoji}>
            {EMOJI.map((sign) => (
              <Tappable
                key={sign}
                onPress={() => {
                  buttonClickEvent('AddRecommendEmoji');
                  // Appends to the untrimmed text, so a blank before the sign survives: 'Me! ' and
                  // 🎂 give 'Me! 🎂'.
                  setText(text + sign);
                }}
                style={styles.button}
              >
                <Text style={styles.sign}>{sign}</Text>
              </Tappable>
            ))}
          </View>
          <View style={styles.line}>
            <Avatar source={faceOf(user)} size={24} />
            <View style={styles.field}>
              <MessageField
                autoFocus
                value={text}
                onChangeText={setText}
                onSend={send}
                editable={!isBusy}
                placeholder={Strings.commentPlaceHolder}
              />
            </View>
            <SendButton isReady={message.length > 0} disabled={isBusy} onPress={send} />
          </View>
        </View>
      </Glide>
    </View>
  );
}

const { space, surface, touch, text: colour } = getTheme();
const styles = StyleSheet.create({
  layer: StyleSheet.absoluteFill,
  rest: { flex: 1, backgroundColor: surface.veil },
  bar: {
    paddingVertical: space.s,
    borderTopWidth: 1,
    borderTopColor: surface.line,
    backgroundColor: surface.high,
  },
  post: { alignSelf: 'flex-start', paddingHorizontal: space.l, paddingTop: space.xs },
  author: { fontWeight: '600', color: colour.normal },
  emoji: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.s },
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  sign: { fontSize: 20, color: 'white' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingStart: space.l,
    paddingEnd: space.s,
  },
  field: { flex: 1, flexDirection: 'row', borderRadius: 22, backgroundColor: surface.fill },
});
