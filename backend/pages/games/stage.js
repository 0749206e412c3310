/** The night on which the moving games are drawn, and the thumb on it. */
const canvas = document.querySelector('canvas');
const brush = canvas.getContext('2d');

/**
 * Games read width and height in CSS pixels, whatever the density of the screen. The thumb stays
 * undefined until a pointer event or the game sets it, and tap may stay undefined.
 */
export const stage = { brush, width: 0, height: 0, thumb: undefined, tap: undefined };

export function sprite(name) {
  const image = new Image();
  image.src = `/pictures/emoji/${name}.webp`;
  return image;
}

function measure() {
  const { width, height } = canvas.getBoundingClientRect();
  const fine = Math.min(devicePixelRatio, 2);
  // Assigning a canvas size clears its transform, so setTransform has to follow. At a ratio of 3,
  // capped to 2, a canvas 300 wide gets 600 pixels while games still draw in 300 units.
  Object.assign(canvas, { width: width * fine, height: height * fine });
  Object.assign(stage, { width, height });
  brush.setTransform(fine, 0, 0, fine, 0, 0);
}
addEventListener('resize', measure);
measure();

canvas.onpointermove = ({ offsetX }) => {
  stage.thumb = offsetX;
};
canvas.onpointerdown = ({ offsetX }) => {
  stage.thumb = offsetX;
  stage.tap?.();
};

export function draw(image, x, y, size, turn = 0) {
  if (!image.complete) return;
  brush.save();
  brush.translate(x, y);
  brush.rotate(turn);
  brush.drawImage(image, -size / 2, -size / 2, size, size);
  brush.restore();
}

/** Small words that rise and fade. */
let rising = [];
export const say = (text, x, y) => rising.push({ text, x, y, rest: 0.8 });

function drawWords(seconds) {
  brush.font = '800 20px system-ui';
  brush.textAlign = 'center';
  for (const word of rising) {
    word.rest -= seconds;
    word.y -= 50 * seconds;
    // A word lives 0.8 seconds: with 0.4 left its opacity is 0.5.
    brush.fillStyle = `rgba(255,241,220,${Math.max(0, word.rest / 0.8)})`;
    brush.fillText(word.text, word.x, word.y);
  }
  rising = rising.filter(({ rest }) => rest > 0);
}

/** Draws picture after picture, until `frame` answers false. It pauses while the page is hidden. */
export function run(frame) {
  let last = performance.now();
  rising = [];
  requestAnimationFrame(function next(now) {
    // After a pause of ten seconds the step counts as 0.05, so that nothing leaps across the board
    // in one picture.
    const seconds = Math.min(0.05, (now - last) / 1000);
    last = now;
    brush.clearRect(0, 0, stage.width, stage.height);
    const goesOn = frame(seconds);
    drawWords(seconds);
    if (goesOn) requestAnimationFrame(next);
  });
}
