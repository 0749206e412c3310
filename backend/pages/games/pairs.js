/*
 * Lays out sixteen cards, two of each picture, and has the player turn them over two at a time. A
 * card's class holds its state: empty when face down, `open` while it is judged, `found` for good.
 * The round ends when all pairs are found.
 */
import { offer } from './round.js';

const names = ['yarn', 'fish', 'owl', 'candle', 'headphone', 'glass-of-milk', 'mouse-face', 'star'];
const MOST = 120;
const COST = 4;
const LOOK_MS = 700;
const table = document.getElementById('table');

/**
 * Swaps each place, from the last down, with a random one up to itself; the given array is
 * changed.
 */
function shuffled(cards) {
  for (let last = cards.length - 1; last > 0; last--) {
    const other = Math.floor(Math.random() * (last + 1));
    [cards[last], cards[other]] = [cards[other], cards[last]];
  }
  return cards;
}

function card(name) {
  const button = document.createElement('button');
  const image = new Image();
  image.src = `/pictures/emoji/${name}.webp`;
  image.alt = '';
  button.append(image);
  button.name = name;
  return button;
}

/** Every turn without a pair costs points. */
offer((round) => {
  let points = MOST;
  let found = 0;
  let open = [];
  const cards = shuffled([...names, ...names]).map(card);
  table.replaceChildren(...cards);
  table.hidden = false;
  round.show(points);

  function settle([first, second]) {
    const isPair = first.name === second.name;
    for (const one of [first, second]) one.className = isPair ? 'found' : '';
    if (isPair) found += 1;
    else points = Math.max(10, points - COST);
    round.show(points);
    if (found < names.length) return;
    setTimeout(() => {
      table.hidden = true;
      round.end(points);
    }, LOOK_MS);
  }
  table.onclick = ({ target }) => {
    const button = target.closest('button');
    // A card already open is passed over, so it can't be paired with itself, and a third has to
    // wait until two are settled.
    if (!button || button.className || open.length === 2) return;
    button.className = 'open';
    open.push(button);
    if (open.length < 2) return;
    const isPair = open[0].name === open[1].name;
    setTimeout(
      () => {
        settle(open);
        open = [];
      },
      isPair ? LOOK_MS / 3 : LOOK_MS,
    );
  };
});
