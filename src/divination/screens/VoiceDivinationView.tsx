/*
 * Deals three of nine cards, takes a recording and shows a love reading that can be saved or
 * shared. The cards get their numbers before they are mixed and cut to three, so a number names
 * the same card for the graphic and the reading. CardGame leads through the steps, and the run's
 * read callback fills the reading from the chosen card and the member.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { oneOf } from '@/core/oneOf';
import { session } from '@/core/session/state';
import { shuffled } from '@/core/shuffled';
import { getTheme } from '@/core/Theme';
import { VoiceDivinationBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { usePassing } from '@/core/usePassing';
import { Drawing } from '@/platform/drawing';
import type { ScreenProps } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { textStyles } from '@/ui/textStyles';
import { CardGame } from '../components/CardGame';
import { Foot, Way } from '../components/Foot';
import { love } from '../content/love';
import { graphicOf, loveCard, lovePen } from '../state/loveCard';
import { type Reading, readCards } from '../state/reading';
import { useResultCard } from '../state/useResultCard';
import { useRun } from '../state/useRun';

const { piece, draw, at } = lovePen;
const pictures = {
  visual: piece('img_event_divination_key_visual'),
  ground: piece('img_event_divination_bg'),
  wheel: piece('img_event_divination_loading'),
};

/** Three of the nine cards. */
const deal = () =>
  shuffled(love.cards.map((name, i) => ({ name, number: i + 1 })))
    .slice(0, 3)
    .map((card) => ({
      ...card,
      face: draw(120, 204, at(0, 0, 'img_event_divination_card'), at(0, 0, graphicOf(card.number))),
    }));

/** The card that was taken, with a saying about love on it. */
function HeldCard({ card }: { card: number }) {
  // Drawn in the initial state, so the saying stays the same while the card is held and the screen
  // renders again.
  const [saying] = useState(() => oneOf(love.sayings));
  // The card's own graphic lies large and faint over the back. Both are placed at 0, 0, which is
  // the middle of the drawing.
  const back = draw(
    292,
    392,
    at(0, 0, 'img_event_divination_card_back'),
    at(0, 0, graphicOf(card), { scale: 2.4, opacity: 0.1 }),
  );
  return (
    <View style={styles.held}>
      <Drawing of={back} style={StyleSheet.absoluteFill} />
      <Text style={[textStyles.title, styles.saying]}>{saying}</Text>
    </View>
  );
}

/** A love reading: a card, a few seconds of the member's voice, and who they are looking for. */
export default function VoiceDivinationView({
  navigator,
}: ScreenProps<'views.VoiceDivinationView'>) {
  const { buttonClickEvent } = useScreenTracking('VoiceDivinationView');
  // Empty until the run asks for a reading, and the result card isn't drawn before that. Once set,
  // renders use the same reading again.
  const [reading, setReading] = useState<Reading>();
  const [note, say] = usePassing<string>();
  // The ref goes to the result drawing below. Where tellStory is missing, the Instagram button is
  // left out.
  const { card, isBusy, save, tellStory, share } = useResultCard({ refused: love.refused });
  // The member is looked up at the moment of the reading, not when the screen opens. Card 1 is
  // taken if the list of choices is empty.
  const game = useRun(love.rules, {
    report: (step) => buttonClickEvent(VoiceDivinationBtn[step]),
    tooShort: () => say(love.tooShort),
    read: ([chosen = 1]) => setReading(readCards(chosen, session.user)),
  });
  // Gives the three buttons of the result the same look and tracking, and blocks them together
  // while one of them is at work.
  const way = (text: string, button: keyof typeof VoiceDivinationBtn, go: () => void) => ({
    look: love.look,
    text,
    disabled: isBusy,
    // The tap is reported first, so it counts whatever comes of the action.
    onPress() {
      buttonClickEvent(VoiceDivinationBtn[button]);
      go();
    },
  });

  // The label repeats the words that are drawn into the card. Numbers in a reading count from 1,
  // the lists of texts from 0, hence the - 1, as in loveCard.
  return (
    <CardGame
      game={game}
      note={note}
      hush={say}
      words={love}
      pictures={pictures}
      deal={deal}
      held={(chosen) => <HeldCard card={chosen} />}
      leave={() => navigator.close()}
    >
      {reading && (
        <Drawing
          ref={card}
          of={loveCard(reading)}
          label={[
            love.me,
            love.own[reading.own.gender][reading.own.number - 1],
            love.mate,
            love.ideal[reading.mate.gender][reading.mate.number - 1],
          ].join('\n')}
          style={styles.result}
        />
      )}
      <Foot look={love.look}>
        <Way
          {...way(love.save, 'ClickSave', () => save(() => say(love.saved)))}
          icon="icon_download"
        />
        {tellStory && (
          <Way {...way('Instagram', 'ClickShareInstagramStory', tellStory)} icon="icon_instagram" />
        )}
        {isIOS && <Way {...way(love.share, 'ClickShare', share)} icon="icon_share" />}
      </Foot>
    </CardGame>
  );
}

const { space } = getTheme();
/**
 * The held card has the same ratio as the back drawn for it, so the back fills it without being
 * stretched.
 */
const styles = StyleSheet.create({
  held: { aspectRatio: 292 / 392, maxHeight: '100%', justifyContent: 'center', padding: space.xxl },
  saying: { color: 'white', textAlign: 'center' },
  result: { flex: 1, marginBottom: space.l, marginHorizontal: space.l },
});
