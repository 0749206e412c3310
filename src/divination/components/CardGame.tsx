import { type ReactNode, useState } from 'react';
import type { Vector } from '@/platform/drawing/types';
import type { Game } from '../state/useRun';
import { type DealtCard, DealtCards } from './DealtCards';
import { Foot, type Look, Way } from './Foot';
import { Held } from './Held';
import { HoldButton } from './HoldButton';
import { KeyVisual } from './KeyVisual';
import { Stage } from './Stage';
import { Wheel } from './Wheel';

interface Words {
  look: Look;
  title: string;
  promise: string;
  start: string;
  above: string;
  below: string;
  record: string;
  hold: string;
  reading: string;
  result: string;
}

interface Pictures {
  visual: Vector;
  ground: Vector;
  /** The ground of the result, if another one. */
  lastGround?: Vector;
  wheel: Vector;
}

interface CardGameProps {
  game: Game;
  /** A short message of the game; `hush` takes it away. */
  note?: string;
  hush: () => void;
  words: Words;
  pictures: Pictures;
  deal: () => readonly DealtCard[];
  /** How the taken card looks while the voice is recorded. */
  held: (chosen: number) => ReactNode;
  leave: () => void;
  /** The result, and the ways on from it. */
  children: ReactNode;
}

/** A card, a voice, a reading: the same for all games with cards. The voice is not recorded, it only takes its time. */
export function CardGame({
  game: { run, happen },
  note,
  hush,
  words,
  pictures: { visual, ground, lastGround = ground, wheel },
  deal,
  held,
  leave,
  children,
}: CardGameProps) {
  const [cards] = useState(deal);
  const { scenario, chosen, percent, heldAt } = run;
  const isOver = scenario === 'Result_View';

  function press() {
    hush();
    happen('press');
  }
  return (
    <Stage
      ground={isOver ? lastGround : ground}
      title={isOver ? words.result : undefined}
      isOver={isOver}
      leave={scenario === 'Loading_View' ? undefined : leave}
      note={isOver ? note : undefined}
    >
      {scenario === 'Key_Visual' && (
        <>
          <KeyVisual of={visual} title={words.title} promise={words.promise} />
          <Foot look={words.look}>
            <Way look={words.look} text={words.start} onPress={() => happen('start')} />
          </Foot>
        </>
      )}
      {scenario === 'Card_View' && (
        <DealtCards
          above={words.above}
          below={words.below}
          cards={cards}
          choose={(number) => happen('choose', number)}
        />
      )}
      {scenario === 'Record_View' && (
        <>
          <Held>{held(chosen[0] ?? 1)}</Held>
          <HoldButton
            look={words.look}
            label={words.record}
            hint={words.hold}
            isHeld={heldAt !== undefined}
            note={note}
            press={press}
            release={() => happen('release', true)}
          />
        </>
      )}
      {scenario === 'Loading_View' && (
        <Wheel of={wheel} percent={percent} text={words.reading} colour={words.look.accent} />
      )}
      {isOver && children}
    </Stage>
  );
}
