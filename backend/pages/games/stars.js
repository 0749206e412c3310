/*
 * Runs a round of thirty seconds in which a cat follows the thumb and catches what falls. The
 * round begins when offer calls the function given to it; run then calls back for each picture, to
 * move, catch and draw in turn. Stars add points, clocks take them, and the final sum goes to
 * round.end once the time is up.
 */
import { offer } from './round.js';
import { draw, run, say, sprite, stage } from './stage.js';

const SECONDS = 30;
const cat = sprite('cat-face');
const star = { image: sprite('star'), points: 1 };
const bright = { image: sprite('glowing-star'), points: 3 };
const clock = { image: sprite('alarm-clock'), points: -3 };

function fallen() {
  const chance = Math.random();
  // Of 100 things about 68 are stars, 12 bright stars and 20 clocks.
  const kind = chance < 0.68 ? star : chance < 0.8 ? bright : clock;
  return { kind, x: 28 + Math.random() * (stage.width - 56), y: -24, turn: Math.random() * 6 };
}

offer((round) => {
  let left = SECONDS;
  let wait = 0;
  let points = 0;
  let falling = [];
  let x = stage.width / 2;
  stage.thumb = x;
  run((seconds) => {
    const { brush, width, height } = stage;
    left -= seconds;
    wait -= seconds;
    if (wait <= 0) {
      falling.push(fallen());
      wait = 0.3 + Math.random() * 0.3;
    }
    const ground = height - 48;
    // The fall quickens from 0.45 of the height per second at the start to 0.8 at the end.
    const speed = height * (0.8 - (0.35 * left) / SECONDS);
    x += (Math.max(32, Math.min(width - 32, stage.thumb)) - x) * Math.min(1, seconds * 16);
    falling = falling.filter((one) => {
      one.y += speed * seconds;
      one.turn += seconds;
      if (Math.hypot(one.x - x, one.y - ground) > 44) return one.y < height + 24;
      const { points: won } = one.kind;
      points = Math.max(0, points + won);
      say(won > 0 ? `+${won}` : won, one.x, ground - 36);
      round.show(points);
      return false;
    });
    for (const { kind, x: at, y, turn } of falling) draw(kind.image, at, y, 36, turn);
    draw(cat, x, ground, 72, (stage.thumb - x) / 300);
    brush.fillStyle = '#ffc08f';
    brush.fillRect(0, height - 4, (width * Math.max(0, left)) / SECONDS, 4);
    if (left > 0) return true;
    round.end(points);
    return false;
  });
});
