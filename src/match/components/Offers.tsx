/*
 * Builds a list of teasers from events, the user's flags and rewards, and shows one of them,
 * moving on every five seconds. The list is rebuilt on each render, while the turn is a bare
 * number that survives changes to the list.
 */
import { useState } from 'react';
import { OrlemCatDivinationBtn, VoiceDivinationBtn } from '@/core/tracking/ButtonNames';
import { useTurns } from '@/core/useTurns';
import { useUser } from '@/core/useUser';
import { eventTeasers } from '@/events/eventTeasers';
import type { Navigator } from '@/platform/navigator/types';
import { rewardTeaser } from '@/rewards/rewardTeaser';
import { withoutBar } from '@/ui/banners/openBanner';
import { Entering } from '@/ui/dialogs/Entrance';
import { ImageAssets } from '@/ui/images';
import { Teaser } from '@/ui/Teaser';

/** Games about the member's voice, each in one country and its language. */
const voice = {
  screen: 'views.VoiceDivinationView',
  picture: 'img_float_voice_divination',
  title: 'ฟรี!',
  text: 'เสียงทำนายรัก',
  buttonName: VoiceDivinationBtn.ClickVoiceDivinationBubble,
} as const;
const cat = {
  screen: 'views.OrlemCatDivinationView',
  picture: 'img_float_orlem_cat_divination',
  title: '我是什麼貓',
  text: '貓咪鑑定',
  buttonName: OrlemCatDivinationBtn.ClickVoiceDivinationBubble,
} as const;

const TURN_MS = 5_000;
const appearing = { animate: { opacity: 0 }, duration: 240 };

interface OffersProps {
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
}

/** Offers besides matches, one at a time in turn, so that the faces stay the main thing. */
export function Offers({ navigator, buttonClickEvent }: OffersProps) {
  const me = useUser();
  const [turn, setTurn] = useState(0);
  // Turns a game's constants into Teaser props: title and text pass through as words, the picture
  // name becomes an image, and the press reports the click before it opens the screen.
  const game = ({ screen, picture, buttonName, ...words }: typeof voice | typeof cat) => ({
    ...words,
    picture: ImageAssets[picture],
    onPress() {
      buttonClickEvent(buttonName);
      navigator.push({ screen, ...withoutBar });
    },
  });
  // The order here is the order of turns. A flag that is off leaves false or undefined, which the
  // filter drops.
  const offers = [
    ...eventTeasers(navigator, buttonClickEvent),
    me?.enableVoiceDivination && game(voice),
    me?.enableOrlemCatDivination && game(cat),
    rewardTeaser(navigator, buttonClickEvent),
  ].filter((offer) => typeof offer === 'object');
  // A single offer has nothing to alternate with, so it gets no interval.
  useTurns(setTurn, offers.length > 1 ? TURN_MS : undefined);
  // The remainder keeps the turn inside the list: with three offers, turn 3 gives 0, the first
  // again. An empty list gives NaN, hence no offer, and null is returned.
  const offer = offers[turn % offers.length];
  if (!offer) return null;
  // A new title remounts the wrapper, so the entrance plays for each change of offer.
  return (
    <Entering key={offer.title} entrance={appearing}>
      <Teaser {...offer} />
    </Entering>
  );
}
