/*
 * Lets the member try on decorations of one kind, with a sample above and the offers to press
 * below. A press goes to useSetting, whose worn record then feeds the sample in Stage while isOn
 * marks the cards, and its save is handed to useSettingBar. The two kinds of badges behave
 * differently from the rest, since several can be on at once.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { LateOverlay } from '@/ui/LateOverlay';
import { SceneContainer } from '@/ui/SceneContainer';
import { OfferCard } from '../components/OfferCard';
import { Stage } from '../components/Stage';
import { StickerWords } from '../components/StickerWords';
import { isWornTogether, kindTitles } from '../state/kinds';
import { useSetting } from '../state/useSetting';
import { useSettingBar } from '../state/useSettingBar';

/** The member tries on what they own of one kind, and keeps it or doesn't. */
export default function UserDecorateSetting(props: ScreenProps<'views.UserDecorateSetting'>) {
  const { type: kind } = props;
  const setting = useSetting(props);
  const { owned, offers, worn, isOn, press, hasSticker, hostText, setHostText } = setting;
  useSettingBar(props.navigator, setting.save);
  const isTogether = isWornTogether(kind);
  // Kinds worn one at a time begin with a card for nothing, which is on when no offer is, so they
  // do without the empty state. Badges have no such card, as a second press takes one off. With
  // keyboardShouldPersistTaps a press on a card counts even while the keyboard is open for the
  // words.
  return (
    <SceneContainer>
      <View style={styles.stage}>
        <Stage kind={kind} owned={owned} worn={worn} hostText={hostText} />
      </View>
      {hasSticker && <StickerWords words={hostText} onChange={setHostText} />}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.offers}>
        {isTogether && offers.length === 0 && (
          <EmptyState picture="img_dialog_quenby" title={Strings.userDecorate_noMoreDecoration} />
        )}
        <View
          role={isTogether ? 'group' : 'radiogroup'}
          aria-label={kindTitles[kind]}
          style={styles.group}
        >
          {!isTogether && (
            <OfferCard kind={kind} isOn={!offers.some(isOn)} onPress={() => press()} />
          )}
          {offers.map((offer, place) => (
            <OfferCard
              // biome-ignore lint/suspicious/noArrayIndexKey: stickers for everybody may have no ids
              key={place}
              kind={kind}
              offer={offer}
              isOn={isOn(offer)}
              onPress={() => press(offer)}
            />
          ))}
        </View>
      </ScrollView>
      {setting.isSaving && <LateOverlay />}
    </SceneContainer>
  );
}

const { space } = getTheme();
/**
 * The stage can outgrow its minimum: the face for streamer_avatar is 112 * 1.25 = 140 high.
 */
const styles = StyleSheet.create({
  stage: {
    minHeight: 128,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  offers: { flexGrow: 1, gap: space.l, padding: space.l, paddingTop: space.s },
  group: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
});
