/*
 * Puts two notices around the entries, both driven by how far the mutual like has come and by who
 * is a host. The hint only informs, while the bar can also lead to a purchase. Each of them draws
 * nothing when its conditions fail, so they can be mounted in any chat. Once the other side has
 * ended the friendship, neither speaks of the like any more.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ChatRoomBtn, PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Room } from '@/models/Room';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useChat } from '../ChatContext';
import { StarLikeStatus } from '../starLike';

/**
 * Only the stages before a mutual like have a hint. The values are keys of Strings and are looked
 * up at render, not when the module loads.
 */
const likeHints = {
  [StarLikeStatus.Default]: 'likeStatusHint_default',
  [StarLikeStatus.LikeSent]: 'likeStatusHint_likeSent',
  [StarLikeStatus.LikeByOther]: 'likeStatusHint_likeByOther',
} as const;

/** Under the newest entry: the host's earnings here, or the state of the mutual like. */
export function LikeStatusHint() {
  const { model, isStar, starLikeStatus } = useChat();
  const { other, state } = model.use();
  // Before the user is loaded isAngel is undefined, so the member's branch below applies.
  const { isAngel, premiumChatConfig } = useUser() ?? {};
  // The cast covers stages missing from the table. For those the lookup gives undefined, and no
  // hint appears.
  const hint = likeHints[starLikeStatus as keyof typeof likeHints];
  // This concerns members only, and only chats with someone who isn't a host. The host's own
  // branch below doesn't use it.
  const isShown = isStar && other && !other.isAngel && state !== Room.State.BeUnfriended;
  // Hosts may write to each other, and only one of them is paid.
  const text = isAngel
    ? isStar &&
      model.priceOf('message') === null &&
      Strings.formatString(
        Strings.chatroomViewV2_angelCatnipHint,
        premiumChatConfig?.message_price ?? 0,
      )
    : isShown && hint && Strings[hint];
  return text ? <Text style={[textStyles.small, styles.hint]}>{text}</Text> : null;
}

/** Over the entries: the offer of a membership after a mutual like, or a host's popularity. */
export function BothLikeUpgradeBar({
  buttonClickEvent,
}: {
  buttonClickEvent: (name: string) => void;
}) {
  // The hooks run before the early return for clans, as React needs the same hooks on every
  // render.
  const { model, navigator, isClan, starLikeStatus } = useChat();
  const { other, state } = model.use();
  if (isClan) return null;
  // The offer outranks the introduction of a host. An ended friendship cancels the offer, but the
  // introduction can still show.
  const isLocked =
    starLikeStatus === StarLikeStatus.LikeEachOtherButLocked && state !== Room.State.BeUnfriended;
  if (!isLocked)
    return other?.isAngel ? (
      <Text style={[textStyles.small, styles.intro]}>{Strings.profileView_angelIntroText}</Text>
    ) : null;
  // The click is reported first, then the purchase opens. Its promise is dropped on purpose with
  // void, since nothing here waits for the outcome.
  function upgrade() {
    buttonClickEvent(ChatRoomBtn.UpgradeStarPremium);
    void new PurchaseController(navigator).showIntro('star_premium', {
      introBtnEvent: {
        btnName: PurchaseIntroBtn.WinkInboxCtaBuy,
        btnFeature: PurchaseIntroFeature.Wink,
      },
    });
  }
  return (
    <Tappable onPress={upgrade} style={styles.bar}>
      <Text style={styles.barText}>{Strings.likeStatusHint_bothLike}</Text>
      <View style={styles.upgrade}>
        <Text style={[styles.barText, styles.bold]}>{Strings.helloUpgrade}</Text>
      </View>
    </Tappable>
  );
}

/**
 * The theme is read once, as the module loads, so these styles stay as they are afterwards.
 */
const { space, radius, surface, touch } = getTheme();
const styles = StyleSheet.create({
  hint: {
    alignSelf: 'center',
    margin: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.l,
    backgroundColor: surface.fill,
    textAlign: 'center',
  },
  intro: { padding: space.s, backgroundColor: surface.raised, textAlign: 'center' },
  bar: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.xs,
    backgroundColor: 'rgb(255, 186, 54)',
  },
  barText: { ...textStyles.small, flexShrink: 1, color: '#2A1D00' },
  bold: { fontWeight: '700' },
  upgrade: {
    marginStart: 'auto',
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    backgroundColor: 'white',
  },
});
