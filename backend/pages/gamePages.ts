/*
 * Serves the games as pages of their own, with their scripts and the requests that these make. A
 * pass in the request stands for both the member and the game, and each route but the scripts'
 * starts by looking it up. The page carries its texts along, while coins, prices and the best
 * score come as JSON from `standing`, which also answers the beginning and the end of a round.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ApiRequest, Handler } from '../http/ApiRequest';
import { Content } from '../http/Content';
import { championFor } from '../records/games';
import { notThere } from '../world/refusals';
import { languageFor, wordsFor } from '../world/words';
import { escapeHtml } from './htmlPage';

/**
 * The server fills in only the price in `play`, for the first button. All the texts also travel to
 * the browser with their placeholders intact; in `best`, `{0}` is the name and `{1}` the score.
 */
const texts = {
  en: {
    play: 'Play for {0} cans',
    goOn: 'Play the round you paid for',
    points: '{0} points!',
    best: 'Best today: {0} with {1}.',
    prize: 'Beat it and win {0} cans!',
    lead: 'Nobody was better today!',
    open: 'Nobody has played today. Be the first!',
    poor: 'You need {0} cans for a round.',
    failed: 'No answer came. Please try again.',
  },
  zh: {
    play: '花 {0} 個罐頭玩一局',
    goOn: '繼續已付費的一局',
    points: '{0} 分！',
    best: '今日最佳：{0}，{1} 分。',
    prize: '超越就能贏得 {0} 個罐頭！',
    lead: '今天沒有人比你更厲害！',
    open: '今天還沒有人玩過，來當第一個吧！',
    poor: '玩一局需要 {0} 個罐頭。',
    failed: '沒有收到回應，請再試一次。',
  },
  ko: {
    play: '{0}캔으로 플레이',
    goOn: '결제한 판 이어 하기',
    points: '{0}점!',
    best: '오늘 최고 점수는 {0}님의 {1}점이에요.',
    prize: '넘으면 {0}캔을 받아요!',
    lead: '오늘 가장 높은 점수예요!',
    open: '오늘은 아직 아무도 안 했어요. 첫 번째가 되어 보세요!',
    poor: '한 판에 {0}캔이 필요해요.',
    failed: '응답이 없어요. 다시 시도해 주세요.',
  },
};

/**
 * Read once when the module loads, so a changed style needs a restart; the scripts are read anew
 * at each request.
 */
const style = readFileSync(join(__dirname, 'games/page.css'), 'utf8');

/** The page's figures between two rounds. */
function standing({ world, text }: ApiRequest) {
  const pass = world.games.pass(text('pass'));
  // There may be no best score yet; `best` is then left out of the JSON.
  const best = championFor(world, pass.member, pass.game);
  return {
    coin: pass.member.coin,
    price: world.games.price(pass),
    prize: world.games.prize(pass),
    best: best && { name: best.name, score: best.score, isMe: best.user_id === pass.member.id },
  };
}

/** A game in its frame. It knows its player by the word in its address, and nothing else of the app. */
const gamePage = (request: ApiRequest) => {
  const { game } = request.world.games.pass(request.text('pass'));
  const language = languageFor(request);
  // The JSON is full of quotation marks, which would end the attribute `data-about`. They are
  // escaped where it is inserted, and the browser turns them back before a script reads it.
  const about = JSON.stringify(texts[language]);
  const name = escapeHtml(wordsFor(request, game.name));
  return new Content(
    `<!doctype html><html lang="${language}"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<title>${name}</title><style>${style}</style>
<body data-about="${escapeHtml(about)}">
<canvas></canvas>
<header><output id="score"></output><output id="coin"></output></header>
<main id="table" hidden></main>
<section id="board">
  <img alt="" src="/pictures/emoji/${game.emoji}.webp">
  <h1>${name}</h1><p id="words">${escapeHtml(wordsFor(request, game.hint))}</p>
  <p id="best"></p><button id="play" disabled>${escapeHtml(texts[language].play.replace('{0}', String(game.price)))}</button>
</section>
<script type="module" src="/games/scripts/${game.script}.js"></script></body></html>`,
    'text/html; charset=utf-8',
  );
};

/**
 * A game's script has to be named here to be served, and so do the modules it imports, such as
 * `round` and `stage`.
 */
const scripts = ['round', 'stage', 'stars', 'roofs', 'pairs'];

export const gamePages: Record<string, Handler> = {
  'GET /games/play': gamePage,
  'GET /games/scripts/{name}.js': ({ id }) => {
    // The name becomes part of a file's path, so it is compared with the list before anything is
    // read.
    if (!scripts.includes(id)) throw notThere();
    const script = readFileSync(join(__dirname, `games/${id}.js`));
    return new Content(script, 'text/javascript; charset=utf-8');
  },
  'POST /games/standing': standing,
  'POST /games/begin': (request) => {
    const { games } = request.world;
    games.begin(games.pass(request.text('pass')));
    // Asked for after the round has begun, so that the reply shows the member's coins as they are
    // now.
    return standing(request);
  },
  'POST /games/end': (request) => {
    const { games } = request.world;
    games.end(games.pass(request.text('pass')), request.number('points'));
    return standing(request);
  },
};
