/** The board between two rounds, and what the service says to them. */
const about = JSON.parse(document.body.dataset.about);
const pass = new URLSearchParams(location.search).get('pass');
const part = (id) => document.getElementById(id);
const [board, words, best, play, score, coin] = [
  'board',
  'words',
  'best',
  'play',
  'score',
  'coin',
].map(part);
const filled = (text, ...values) => text.replace(/\{(\d)\}/g, (_, place) => values[place]);

async function ask(step, fields) {
  const answer = await fetch(`/games/${step}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ pass, ...fields }),
  });
  const { error, ...standing } = await answer.json();
  if (error) throw new Error(error.message);
  show(standing);
}

function show(standing) {
  const { price, prize, best: leader } = standing;
  coin.value = standing.coin.toLocaleString();
  const isPoor = standing.coin < price;
  play.disabled = isPoor;
  play.textContent = price > 0 ? filled(about.play, price) : about.goOn;
  best.textContent = isPoor
    ? filled(about.poor, price)
    : leader
      ? leader.isMe
        ? about.lead
        : [filled(about.best, leader.name, leader.score), prize > 0 && filled(about.prize, prize)]
            .filter(Boolean)
            .join(' ')
      : about.open;
}

/** Called by the app when the player has bought cans. */
window.updateCoin = () => ask('standing').catch(() => {});
addEventListener('message', ({ source, data }) => {
  if (source === parent && data === 'updateCoin') window.updateCoin();
});

const fail = () => {
  best.textContent = about.failed;
  play.disabled = false;
};
const look = () => ask('standing').catch(fail);

/** Asks until the service has the result: without it the round counts for nothing. */
async function end(points) {
  words.textContent = filled(about.points, points);
  words.className = 'result';
  score.value = '';
  play.disabled = true;
  board.hidden = false;
  for (let pause = 500; pause < 20_000; pause *= 2) {
    try {
      return await ask('end', { points });
    } catch {
      await new Promise((go) => setTimeout(go, pause));
    }
  }
  fail();
}

/** `start` plays one round: it shows the points as they come, and says when it is over. */
export function offer(start) {
  play.onclick = async () => {
    play.disabled = true;
    try {
      await ask('begin');
    } catch {
      return look();
    }
    score.value = 0;
    board.hidden = true;
    start({
      show: (points) => {
        score.value = points;
      },
      end,
    });
  };
  look();
}
