/** A phone opens few connections to each service. This many are left for requests on which nobody waits. */
const ASIDE = 2;
/** After this time such requests are sent, however slow the others are. */
const PATIENCE_MS = 5_000;
/** The screen shows its answer first, since even sending takes time on a slow phone. */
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

/** For a request that no screen waits for: it is sent after the others were answered. */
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
