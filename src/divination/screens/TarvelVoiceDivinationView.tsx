/*
 * Lets somebody pick one of three songs, record a few words and read what the song says about
 * them. CardGame leads through the steps; this screen gives it the run, the words, the pictures
 * and a way to deal, and passes the result as children. The result depends on the chosen song
 * alone.
 */
import { StyleSheet } from 'react-native';
import { settings } from '@/core/settings';
import { shuffled } from '@/core/shuffled';
import { getTheme } from '@/core/Theme';
import { TarvelDivinationBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { usePassing } from '@/core/usePassing';
import { Drawing } from '@/platform/drawing';
import type { ScreenProps } from '@/platform/navigator/types';
import { CardGame } from '../components/CardGame';
import { Foot, Way } from '../components/Foot';
import { songs } from '../content/songs';
import { songCard, songPen, songPiece } from '../state/songCard';
import { useRun } from '../state/useRun';

const { piece } = songPen;
const pictures = {
  visual: piece('img_tarvel_event_divination_key_visual'),
  ground: piece('img_tarvel_event_divination_bg'),
  lastGround: piece('img_tarvel_event_divination_bgs'),
  wheel: piece('img_tarvel_event_divination_loading'),
};

/**
 * The number is given before the mixing, so it always leads back to the same song: 霓虹慢舞 is number
 * 2 wherever it lies, and its face is made from that number too.
 */
const deal = () =>
  shuffled(
    songs.cards.map(({ name }, i) => ({ name, number: i + 1, face: songPiece('card', i + 1) })),
  );

/** A partner's game: the song that somebody would hear in a bar, and what it says about them. */
export default function TarvelVoiceDivinationView({
  navigator,
}: ScreenProps<'views.TarvelVoiceDivinationView'>) {
  const { buttonClickEvent } = useScreenTracking('TarvelVoiceDivinationView');
  const [note, say] = usePassing<string>();
  // There is nothing to do in read, since the chosen number is all that the result needs.
  const game = useRun(songs.rules, {
    report: (step) => buttonClickEvent(TarvelDivinationBtn[step]),
    tooShort: () => say(songs.tooShort),
    read() {},
  });
  // The children below are built on each render, even before a card is taken, so there must be a
  // song from the start: the first stands in until then. Numbers count from 1 and the list from 0,
  // so song 3 reads cards[2].
  const [song = 1] = game.run.chosen;
  const { answer, text } = songs.cards[song - 1] ?? songs.cards[0];

  // Reports the tap before the browser opens. The button's own text serves as the page's title.
  function visit(button: 'ClickPartySign' | 'ClickGiftSign', title: string, url: string) {
    buttonClickEvent(TarvelDivinationBtn[button]);
    navigator.push({
      screen: 'views.BrowserView',
      passProps: { title, url, webMessage: false },
    });
  }
  return (
    <CardGame
      game={game}
      note={note}
      hush={say}
      words={songs}
      pictures={pictures}
      deal={deal}
      held={(chosen) => <Drawing of={songPiece('record', chosen)} style={styles.record} />}
      leave={() => navigator.close()}
    >
      <Drawing of={songCard(song)} label={`${answer}\n${text}`} style={styles.result} />
      <Foot look={songs.look}>
        <Way
          look={songs.look}
          text={songs.party}
          onPress={() => visit('ClickPartySign', songs.party, settings.TARVEL_PARTY_URL)}
        />
        <Way
          look={songs.look}
          text={songs.gift}
          onPress={() => visit('ClickGiftSign', songs.gift, settings.TARVEL_GIFT_URL)}
        />
      </Foot>
    </CardGame>
  );
}

const { space } = getTheme();
/**
 * The ratio with the greatest height makes the card shrink as a whole where there is little room.
 */
const styles = StyleSheet.create({
  record: { aspectRatio: 292 / 429, maxHeight: '100%' },
  result: { flex: 1, marginBottom: space.l, marginHorizontal: space.l },
});
