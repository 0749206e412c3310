/*
 * Shows a grid of presents above a bar with the member's coins and the ways to get more. Tapping a
 * cell runs `give`, which asks the parent to send the present and waits for its answer. Free
 * presents are counted in the shared `session.freeGift`, so a successful free one updates the
 * session first and then rebuilds the list from it. Paid presents leave the list as it is.
 */
import { useState } from 'react';
import { FlatList, Image, StyleSheet, Text, View } from 'react-native';
import { type GiftRecord, getRadioGiftList } from '@/core/config/gifts';
import { EventBus } from '@/core/EventBus';
import { isInTW, isJALanguage } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { getTheme, PaddingBottom } from '@/core/Theme';
import { ChatRoomBtn } from '@/core/tracking/ButtonNames';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useUser } from '@/core/useUser';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { CansLabel } from '@/ui/CansLabel';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/**
 * Sets both the grid's columns and the width of a cell. With five presents, the fifth stays a
 * quarter wide instead of filling its row.
 */
const COLUMNS = 4;
const offered = ['normal', 'special'];

interface PresentListProps {
  navigator: Navigator;
  /** Hosts of different regions are given different presents. */
  regionId?: number;
  /** Answers whether the present was taken. */
  onAngelPresentSend: (present: GiftRecord) => Promise<boolean>;
  buttonClickEvent: (button: string) => void;
}

/**
 * Presents without a category, or with one that isn't in `offered`, are left out. The free present
 * skips this filter and comes first.
 */
const presentsOf = (regionId?: number): GiftRecord[] => {
  const usual = getRadioGiftList(regionId).filter(({ category = '' }) =>
    offered.includes(category),
  );
  return session.freeGift ? [session.freeGift, ...usual] : usual;
};

/** What a host can be given, the day's free present first, over the member's cans. */
export function PresentList({
  navigator,
  regionId,
  onAngelPresentSend,
  buttonClickEvent,
}: PresentListProps) {
  const user = useUser();
  const { isBusy, once } = useOneAtATime();
  // Computed once when the list mounts, and again only after a free present was given.
  const [presents, setPresents] = useState(() => presentsOf(regionId));

  async function give(present: GiftRecord) {
    const { is_free, count = 0 } = present;
    // A free present without a positive count is not sent at all.
    if (is_free && count <= 0) return;
    // A refused present costs nothing, so the free count only goes down after the parent has
    // answered true.
    if (!(await onAngelPresentSend(present)) || !is_free) return;
    // A count of 3 becomes 2. A count of 1 makes `freeGift` false, and `presentsOf` then leaves
    // the free cell out. The session must be written before the next line, which reads it.
    session.freeGift = count > 1 && { ...present, count: count - 1 };
    setPresents(presentsOf(regionId));
  }
  async function offerBonus() {
    buttonClickEvent(ChatRoomBtn.ClickBonusInPresentList);
    (await catalog()).lineGetCoinRewardDialog(undefined, navigator);
  }
  function buy() {
    buttonClickEvent(ChatRoomBtn.ClickPurchaseInPresentList);
    EventBus.emit('OpenCoinStore', { navigator });
  }

  return (
    <View style={styles.panel}>
      <FlatList
        data={presents}
        numColumns={COLUMNS}
        keyExtractor={({ name, is_free }) => (is_free ? 'free' : name)}
        renderItem={({ item }) => (
          <PresentCell present={item} onPress={() => once(() => give(item))} />
        )}
      />
      <View style={styles.bar}>
        <Text style={textStyles.small}>{Strings.angelRadioView_myCoin}</Text>
        <CansLabel cans={commafy(user?.coin ?? 0)} color={olBlue} />
        <View style={styles.gap}>{isBusy && <Spinner size={20} />}</View>
        {isInTW() && (
          <Button tone="plain" text={Strings.angelRadioView_freeBonus} onPress={offerBonus} />
        )}
        <Button tone="plain" text={Strings.angelRadioView_buy} onPress={buy} />
      </View>
    </View>
  );
}

/**
 * The Japanese name is used only if the language is Japanese and the present has one; otherwise
 * `gift_name` is shown. A free present has a label in place of its price.
 */
function PresentCell({ present, onPress }: { present: GiftRecord; onPress: () => void }) {
  const { image, gift_name, text_ja, is_free, coin } = present;
  return (
    <Tappable onPress={onPress} style={styles.cell}>
      <Image source={{ uri: image, cache: 'force-cache' }} style={styles.picture} />
      <Text numberOfLines={1} style={textStyles.caption}>
        {(isJALanguage() && text_ja) || gift_name}
      </Text>
      {is_free ? <Text style={styles.free}>FREE</Text> : <CansLabel cans={coin} size={12} />}
    </Tappable>
  );
}

/**
 * These constants stand below the components that use them, which works because they are read at
 * render, after the module has been evaluated.
 */
const { olBlue, solid, surface, space, radius } = getTheme();
const styles = StyleSheet.create({
  panel: { height: 260 + PaddingBottom },
  cell: {
    flex: 1 / COLUMNS,
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.m,
  },
  picture: { width: 48, height: 48 },
  free: {
    ...textStyles.caption,
    paddingHorizontal: space.s,
    borderRadius: radius.round,
    overflow: 'hidden',
    backgroundColor: solid.blue,
    color: 'white',
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingStart: space.l,
    paddingBottom: PaddingBottom - space.s,
    borderTopWidth: 1,
    borderTopColor: surface.line,
  },
  gap: { flex: 1, alignItems: 'center' },
});
