/** Milliseconds between press and release; the app reacts to the release. */
export const FINGER = { delay: 80 };

/** Milliseconds after which a tap counts as without effect. */
const TIMEOUT = 10_000;

/** Runs in the page: waits for the next tap, then for the words in one of the elements. */
const watchNextTap = ({ within, words, timeout }) => {
  globalThis.tapped = new Promise((resolve, reject) => {
    const onTap = ({ target, timeStamp }) => {
      const awaited = typeof words === 'string' ? words : target.closest('[role=button]').innerText.match(words)[0];
      const isThere = () => [...document.querySelectorAll(within)].some(({ innerText }) => innerText.includes(awaited));
      let frames = 0;
      const look = () => {
        frames += 1;
        if (!isThere()) return requestAnimationFrame(look);
        const time = performance.now() - timeStamp;
        // The next frame begins when this one has been painted.
        return requestAnimationFrame(() => resolve({ frames, time, painted: performance.now() - timeStamp }));
      };
      requestAnimationFrame(look);
    };
    document.addEventListener('click', onTap, { capture: true, once: true });
    setTimeout(() => reject(new Error(`No ${words} in ${within} after the tap`)), timeout);
  });
};

/**
 * Taps, and returns the frame and the milliseconds after which the words were rendered and painted. A pattern finds the
 * words in the text of the tapped element.
 */
export const timeTap = async (page, tap, awaited) => {
  await page.evaluate(watchNextTap, { ...awaited, timeout: TIMEOUT });
  await tap();
  return page.evaluate('tapped');
};
