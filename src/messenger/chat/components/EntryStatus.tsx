/*
 * Draws what accompanies an entry: its time or progress, whether it was read, and the way out of a
 * failed sending. All three parts read the message's sending state, so that a failed entry loses
 * its time and read status while the failure row explains it. Deleting and resending go through
 * the chat's model by the entry's id, and offers of a purchase open over the chat's navigator.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { StatusText } from '@/platform/spoken';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { MessageFormatter } from '../../state/MessageFormatter';
import { useChat } from '../ChatContext';
import type { ChatMessage } from '../state/ChatMessage';

/** The bar shows this much before the upload has begun. */
const BEGUN = 0.2;

/** The time of the entry, or its progress while it is sent. */
export function EntryTime({ message }: { message: ChatMessage }) {
  // The default applies only while progress is undefined. A reported 0 is kept and draws an empty
  // bar.
  const { sending, createdAt, kind, progress = BEGUN } = message;
  // FailedStatus covers this state, so neither a time nor a bar is drawn for it.
  if (sending === 'failed') return null;
  if (!sending)
    return createdAt ? (
      <Text style={styles.time}>{MessageFormatter.getMesageTime(createdAt)}</Text>
    ) : null;
  // Only audio gets a bar here; everything else on its way shows a clock.
  if (kind !== 'audio') return <Icon name="icon_clock" size={12} color={getTheme().text.quiet} />;
  // Progress runs from 0 to 1. The starting 0.2 becomes a width of 20%, about 7 of the track's 36
  // points.
  return (
    <View style={styles.track}>
      <View style={[styles.share, { width: `${100 * progress}%` }]} />
    </View>
  );
}

/** Whether the newest entry was read, which only the highest membership shows. */
export function ReadStatus({ message }: { message: ChatMessage }) {
  const { model, navigator } = useChat();
  const me = useUser();
  // Clans and strangers have no read status.
  if (!model.get().other || message.sending) return null;
  // Such members see the word once the entry is read and nothing before. For everyone else the
  // offer below appears whether or not it was read, so it gives nothing away.
  if (me?.membership?.is_premium_aurix)
    return message.isRead ? (
      <Text style={styles.time}>{Strings.chatroomViewV2_readStatus_read}</Text>
    ) : null;
  const offer = () =>
    new PurchaseController(navigator).showIntro('premium_aurix', {
      introBtnEvent: {
        btnName: PurchaseIntroBtn.ReadBuy,
        btnFeature: PurchaseIntroFeature.ReadReceipts,
      },
      initIntroIndex: 'AlreadyRead',
    });
  return (
    <Tappable onPress={offer} style={styles.hint}>
      <View style={styles.badge}>
        <Image source={ImageAssets.img_double_check} aria-hidden style={styles.check} />
      </View>
      <Text style={styles.offer}>{Strings.chatroomViewV2_readStatus_click}</Text>
    </Tappable>
  );
}

/** A failed entry: the server's reason, and buttons to delete or resend it. */
export function FailedStatus({ message }: { message: ChatMessage }) {
  const { model, navigator } = useChat();
  // A user who isn't loaded counts as having no cans.
  const { coin = 0 } = useUser() ?? {};
  const { _id, isHopeless, kind } = message;
  // Being hopeless outranks the server's reason. It also removes the second button below, since
  // sending the same entry again can't succeed.
  const refusal = isHopeless ? Strings.pictureTooLarge : message.refusal;
  // A refused message was not paid, a lost one may have been.
  const needsCans = refusal && coin < (model.priceOf(kind) ?? 0);
  // With a price of 5 and 3 cans, a refused entry offers to buy cans, while one that failed
  // without a reason offers a plain retry. A price of null counts as 0, which no balance falls
  // short of, so free entries can be retried.
  return (
    <View style={styles.failed}>
      {refusal && (
        <StatusText isUrgent style={[textStyles.caption, styles.refusal]}>
          {refusal}
        </StatusText>
      )}
      <Tappable
        aria-label={Strings.forumDetailView_delete}
        onPress={() => model.cancel(_id)}
        style={styles.action}
      >
        <Icon name="icon_close" size={14} color={text.quiet} />
      </Tappable>
      {!isHopeless && (
        <Tappable
          onPress={() =>
            needsCans
              ? new PurchaseController(navigator).showCoin('message_angel')
              : model.retry(_id)
          }
          style={styles.action}
        >
          <Icon name={needsCans ? 'icon_can' : 'icon_history'} size={14} color={text.danger} />
          <Text style={[textStyles.caption, styles.retry]}>
            {needsCans ? Strings.buyCans : Strings.retry}
          </Text>
        </Tappable>
      )}
    </View>
  );
}

/**
 * The components above read these constants only when they render, after the whole module has run.
 */
const { olBlue, olGreen, space, radius, touch, text } = getTheme();
const styles = StyleSheet.create({
  time: { ...textStyles.caption, fontSize: 11, color: text.quiet },
  track: { width: 36, height: 4, borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.2)' },
  share: { height: 4, borderRadius: 2, backgroundColor: olGreen },
  hint: { minHeight: touch, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  badge: { padding: 2, borderRadius: radius.round, backgroundColor: olBlue },
  check: { width: 10, height: 10 },
  offer: { ...textStyles.caption, fontSize: 11, color: getTheme().linkBlue },
  failed: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  refusal: { flexShrink: 1, color: text.danger },
  action: {
    minWidth: touch,
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
  },
  retry: { color: text.danger, fontWeight: '700' },
});
