/**
 * The one source of time and timers. Tests replace the system's clock beneath it; `running` tells
 * whether a screen has left a timer behind.
 */
export type Cancel = () => void;

export const DAY = 24 * 60 * 60 * 1000;

let running = 0;

export const clock = {
  now: (): number => Date.now(),

  after(ms: number, run: () => void): Cancel {
    running++;
    let waiting = true;
    const end = () => {
      if (waiting) running--;
      waiting = false;
    };
    const timer = setTimeout(() => {
      end();
      run();
    }, ms);
    return () => {
      end();
      clearTimeout(timer);
    };
  },

  every(ms: number, run: () => void): Cancel {
    running++;
    let waiting = true;
    const timer = setInterval(run, ms);
    return () => {
      if (waiting) running--;
      waiting = false;
      clearInterval(timer);
    };
  },

  running: () => running,
};
