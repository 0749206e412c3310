/*
 * Runs a cat over roofs until it falls off the stage. The cat keeps its place across the stage
 * while the roofs move left beneath it, ever faster. Every frame moves and lands the cat, scores,
 * renews the roofs and only then draws. Heights grow downwards, so a jump is a negative `lift`.
 */
import { offer } from './round.js';
import { draw, run, say, sprite, stage } from './stage.js';

const cat = sprite('black-cat');
const moon = sprite('crescent-moon');
const fish = sprite('fish');
const AT = 84;
const JUMP = 620;
const FALL = 1800;
const HALF = 24;

/** The next roof is never further than one jump at this speed. */
function roofAfter({ x, width, y }, speed) {
  // Between 0.25 and 0.45 seconds of running, while a jump to the same height lasts 2 × 620 /
  // 1800, about 0.69.
  const gap = speed * (0.25 + Math.random() * 0.2);
  const low = stage.height * 0.82;
  const high = stage.height * 0.55;
  const height = Math.max(high, Math.min(low, y + (Math.random() - 0.5) * 130));
  const length = 130 + Math.random() * 130;
  return { x: x + width + gap, width: length, y: height, fish: Math.random() < 0.5 };
}

function drawRoof({ x, width, y }) {
  const { brush, height } = stage;
  brush.fillStyle = '#120f1d';
  brush.fillRect(x, y, width, height - y);
  brush.fillStyle = '#ffc08f';
  brush.fillRect(x, y, width, 3);
  brush.fillStyle = '#ffd9a055';
  // The lit windows follow from the roof's width and the row, not from chance, so they don't
  // flicker from frame to frame.
  for (let row = y + 22; row < height; row += 34)
    for (let at = 16; at < width - 20; at += 34)
      if ((Math.round(width) + Math.round(row - y) * 3 + at) % 5 < 2)
        brush.fillRect(x + at, row, 12, 14);
}

offer((round) => {
  let points = 0;
  let speed = 190;
  let y = stage.height * 0.7 - HALF;
  let lift = 0;
  let jumps = 0;
  let roofs = [{ x: 0, width: stage.width + 80, y: stage.height * 0.7 }];
  const score = (more, at) => {
    points += more;
    say(`+${more}`, at, y - 40);
    round.show(points);
  };
  stage.tap = () => {
    // A second jump is possible in the air; landing allows both again.
    if (jumps >= 2) return;
    jumps += 1;
    lift = -JUMP;
  };
  run((seconds) => {
    const { width, height } = stage;
    speed += 5 * seconds;
    const feet = y + HALF;
    lift += FALL * seconds;
    y += lift * seconds;
    for (const roof of roofs) {
      roof.x -= speed * seconds;
      const isAbove = roof.x < AT + 16 && roof.x + roof.width > AT - 16;
      // Lands only when the feet were above the roof, give or take 6, before this step and reach
      // it after. A cat that comes from below is not lifted onto it.
      if (isAbove && feet <= roof.y + 6 && y + HALF >= roof.y) {
        y = roof.y - HALF;
        lift = 0;
        jumps = 0;
      }
      const middle = roof.x + roof.width / 2;
      // A running cat is 28 below the fish, within the reach of 38, so it gets the fish without a
      // jump.
      if (roof.fish && Math.hypot(middle - AT, roof.y - 52 - y) < 38) {
        roof.fish = false;
        score(2, middle);
      }
    }
    if (roofs[0].x + roofs[0].width < AT - 40) {
      roofs = roofs.slice(1);
      score(1, AT);
    }
    // Keeps a roof waiting beyond the right edge, so one is left whenever the first is dropped.
    while (roofs.at(-1).x < width) roofs.push(roofAfter(roofs.at(-1), speed));

    draw(moon, width - 64, 84, 48);
    for (const roof of roofs) {
      drawRoof(roof);
      if (roof.fish) draw(fish, roof.x + roof.width / 2, roof.y - 52, 30);
    }
    draw(cat, AT, y - 2, 56, Math.max(-0.4, Math.min(0.5, lift / 1400)));
    if (y < height + 40) return true;
    stage.tap = undefined;
    round.end(points);
    return false;
  });
});
