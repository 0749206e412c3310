/** A phone opens only a few connections to each service. So many are for requests on which nobody waits. */
const ASIDE = 2;
/** They go on their way after so long, however slow the others are. */
const PATIENCE_MS = 5_000;
/** The screen draws its answer first: a slow phone needs time even to send something. */
const DRAWING_MS = 100;

let ahead = 0;
let aside = 0;
const waiting = new Set<() => void>();

function letGo() {
  for (const go of waiting) {
    if (ahead > 0 || aside >= ASIDE) return;
    go();
  }
}

/** For a request that a screen may be waiting for. */
export async function goAhead<T>(answer: Promise<T>): Promise<T> {
  ahead += 1;
  try {
    return await answer;
  } finally {
    setTimeout(() => {
      ahead -= 1;
      letGo();
    }, DRAWING_MS);
  }
}

/** For one on which nobody waits: it is sent when the others have been answered. */
export async function giveWay<T>(send: () => Promise<T>): Promise<T> {
  await new Promise<void>((resolve) => {
    const go = () => {
      clearTimeout(timer);
      if (!waiting.delete(go)) return;
      aside += 1;
      resolve();
    };
    const timer = setTimeout(go, PATIENCE_MS);
    waiting.add(go);
    letGo();
  });
  try {
    return await send();
  } finally {
    aside -= 1;
    letGo();
  }
}
