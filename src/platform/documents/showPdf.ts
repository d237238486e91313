/*
 * Shows a PDF in a scrolling box with pdf.js. The bytes are read and opened, and each page gets an
 * empty sheet of its own proportions; an observer then fills the sheets that come near the view
 * and empties those that leave. Zooming changes the width of the column, so the sheets grow at
 * once by CSS and are drawn sharply after a short pause. The steps run apart from each other and
 * share `isOpen`: once `close` has cleared it, page loading ends and no failure is reported.
 */
import {
  GlobalWorkerOptions,
  getDocument,
  type PDFDocumentLoadingTask,
  type PDFPageProxy,
  type RenderTask,
  TextLayer,
  VerbosityLevel,
} from 'pdfjs-dist/legacy/build/pdf.mjs';

/** "other": it is not the document that has failed. */
export type PdfFault = 'damaged' | 'protected' | 'unsupported' | 'other';

export interface PdfEvents {
  /** The first page is there. */
  onShown: () => void;
  /**
   * Comes at most once, after the box has been emptied, and not after `close`.
   */
  onFailed: (fault: PdfFault) => void;
  /** Fingers have changed how large the pages are; at 1 they are as wide as the box. */
  onZoom: (zoom: number) => void;
  onLink: (address: string) => void;
}

export interface ShownPdf {
  zoomTo: (zoom: number) => void;
  /**
   * Also terminates the worker it was given, so a worker serves one document.
   */
  close: () => void;
}

export interface PdfSource {
  read: () => Promise<Uint8Array>;
  /** Without one the page itself does its work. */
  worker?: Worker;
  largestZoom: number;
}

interface Sheet {
  page: PDFPageProxy;
  element: HTMLElement;
  /** Of the drawing, in pixels; 0 while there is none. */
  width: number;
  drawing?: RenderTask;
}

/** An iPhone's canvas takes no more. */
const MOST_PIXELS = 16_000_000;
const DOUBLE_TAP = { time: 300, zoom: 2.5 };

/** The words lie unseen over their drawing: for screen readers, and to be copied. */
const STYLE = `
.pdf-sheet { position: relative; margin-bottom: 2%; background: #fff; box-shadow: 0 0 3px #0005;
  --scale-round-x: 1px; --scale-round-y: 1px; }
.pdf-sheet > canvas { position: absolute; width: 100%; height: 100%; }
.pdf-sheet a { position: absolute; }
.pdf-words { position: absolute; top: 0; left: 0; overflow: clip; line-height: 1; transform-origin: 0 0;
  -webkit-text-size-adjust: none; text-size-adjust: none;
  --text-scale: calc(var(--total-scale-factor) * var(--min-font-size)); }
.pdf-words[data-main-rotation="90"] { transform: rotate(90deg) translateY(-100%); }
.pdf-words[data-main-rotation="180"] { transform: rotate(180deg) translate(-100%, -100%); }
.pdf-words[data-main-rotation="270"] { transform: rotate(270deg) translateX(-100%); }
.pdf-words :is(span, br) { position: absolute; color: transparent; white-space: pre; cursor: text; transform-origin: 0 0; }
.pdf-words .markedContent { display: contents; }
.hiddenCanvasElement { display: none; }
.pdf-words > :not(.markedContent), .pdf-words .markedContent span:not(.markedContent) {
  font-size: calc(var(--text-scale) * var(--font-height, 0));
  transform: rotate(var(--rotate, 0deg)) scaleX(var(--scale-x, 1)) scale(calc(1 / var(--min-font-size))); }`;

/**
 * The fields are DOM properties, not attributes: `className`, not `class`.
 */
const make = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag, fields: object) =>
  Object.assign(document.createElement(tag), fields) as HTMLElementTagNameMap[Tag];

/** Tells whether it has. */
async function draw(sheet: Sheet): Promise<boolean> {
  const { page, element } = sheet;
  const whole = page.getViewport({ scale: 1 });
  // CSS pixels for one unit of the page, by which the words are sized. Set before the early return
  // below: at the pixel limit the drawing keeps its width while the words still have to grow.
  element.style.setProperty('--total-scale-factor', String(element.clientWidth / whole.width));
  // A page of 640 by 1000 units may have 5 pixels a unit. In a sheet 640 wide on a screen of ratio
  // 2 it gets 2; zoomed to 3 it would get 6, and stays at 5.
  const most = Math.sqrt(MOST_PIXELS / (whole.width * whole.height));
  const scale = Math.min((element.clientWidth * devicePixelRatio) / whole.width, most);
  const viewport = page.getViewport({ scale });
  const width = Math.round(viewport.width);
  // A covered screen may have no size.
  if (width === sheet.width || !width) return false;
  // Noted before the wait, so that another call for the same size returns at once.
  sheet.width = width;
  // The earlier call then rejects with a cancellation, which `show` passes over.
  sheet.drawing?.cancel();
  const canvas = make('canvas', { width, height: Math.round(viewport.height) });
  sheet.drawing = page.render({ canvas, viewport });
  await sheet.drawing.promise;
  // Until now the one before stood here, smaller or larger than it was drawn for.
  element.querySelector('canvas')?.remove();
  // First among its siblings, so that words and links lie above it.
  element.prepend(canvas);
  return true;
}

/**
 * Laid out once for scale 1; the style sheet scales the words by what `draw` has set, so zooming
 * needs no new layout.
 */
async function addWords({ page, element }: Sheet): Promise<void> {
  const container = make('div', { className: 'pdf-words' });
  element.append(container);
  const viewport = page.getViewport({ scale: 1 });
  await new TextLayer({ textContentSource: page.streamTextContent(), container, viewport }).render();
}

async function addLinks({ page, element }: Sheet, onLink: PdfEvents['onLink']): Promise<void> {
  const links = make('div', {});
  element.append(links);
  const viewport = page.getViewport({ scale: 1 });
  for (const { url, rect } of await page.getAnnotations()) {
    if (!url) continue;
    // A PDF counts upwards from the bottom, the screen downwards from the top. Corners may
    // therefore come back swapped, hence `Math.min` and `Math.abs` below.
    const [left, top, right, bottom] = viewport.convertToViewportRectangle(rect);
    const link = make('a', {
      href: url,
      ariaLabel: url,
      onclick: (event: Event) => {
        event.preventDefault();
        onLink(url);
      },
    });
    // Shares of the page follow every zoom by themselves: from 150 to 300 on a page 600 wide is
    // 25% from the left and 25% wide.
    const share = (part: number, all: number) => `${(100 * Math.abs(part)) / all}%`;
    link.style.left = share(Math.min(left, right), viewport.width);
    link.style.top = share(Math.min(top, bottom), viewport.height);
    link.style.width = share(right - left, viewport.width);
    link.style.height = share(bottom - top, viewport.height);
    links.append(link);
  }
}

/** Draws the document's pages into the box, which scrolls: those in view and near it, as sharp as the screen is. */
export function showPdf(
  box: HTMLElement,
  { read, worker, largestZoom }: PdfSource,
  events: PdfEvents,
): ShownPdf {
  const column = make('div', {});
  box.replaceChildren(make('style', { textContent: STYLE }), column);
  const sheets = new Map<Element, Sheet>();
  // The sheets that are filled at present; only these are drawn anew.
  const near = new Set<Sheet>();
  let isOpen = true;
  let isShown = false;
  let zoom = 1;

  const fail = (fault: PdfFault) => {
    if (!isOpen) return;
    // Closing first clears `isOpen`, so whatever fails because of it isn't reported.
    close();
    events.onFailed(fault);
  };

  async function show(sheet: Sheet) {
    try {
      // The first drawing to be finished counts, whichever page it is.
      if (!(await draw(sheet)) || isShown || !isOpen) return;
      isShown = true;
      events.onShown();
    } catch (error) {
      if ((error as Error).name !== 'RenderingCancelledException') fail('damaged');
    }
  }

  const sight = new IntersectionObserver(
    (changes) => {
      for (const { target, isIntersecting } of changes) {
        const sheet = sheets.get(target)!;
        if (isIntersecting) {
          near.add(sheet);
          void show(sheet);
          void addWords(sheet).catch(() => {});
          void addLinks(sheet, events.onLink).catch(() => {});
        } else if (near.delete(sheet)) {
          sheet.drawing?.cancel();
          // Without this, `draw` would take a returning sheet for drawn already. The emptied
          // element keeps its height through its aspect ratio, so nothing jumps.
          sheet.width = 0;
          target.replaceChildren();
        }
      }
    },
    { root: box, rootMargin: '100%' },
  );

  let pause: ReturnType<typeof setTimeout>;
  // Each call puts the drawing off again, until 150 ms have passed without a zoom or a new box
  // size.
  const drawAnew = () => {
    clearTimeout(pause);
    pause = setTimeout(() => near.forEach(show), 150);
  };
  const size = new ResizeObserver(drawAnew);
  size.observe(box);

  /** What lay under one point of the box lies under the other then. */
  function zoomTo(wanted: number, from = { x: box.clientWidth / 2, y: box.clientHeight / 2 }, to = from) {
    const before = zoom;
    // Limited before the growth is taken: at a limit the growth is 1, and a pinch merely moves the
    // pages.
    zoom = Math.min(largestZoom, Math.max(1, wanted));
    const growth = zoom / before;
    // With 100 scrolled, a point at 150 and a zoom from 1 to 2, the spot at 250 moves to 500;
    // scrolling to 350 puts it back at 150.
    const left = (box.scrollLeft + from.x) * growth - to.x;
    const top = (box.scrollTop + from.y) * growth - to.y;
    // The width has to come before the scrolling, which can't go beyond the present content.
    column.style.width = `${100 * zoom}%`;
    box.scrollTo(left, top);
    drawAnew();
  }

  /** What the app knows. A phone's comes back late, when the fingers may be further already. */
  let known = zoom;
  const tellZoom = () => {
    known = zoom;
    events.onZoom(zoom);
  };

  const pointOf = ({ clientX, clientY }: { clientX: number; clientY: number }) => {
    const { left, top } = box.getBoundingClientRect();
    return { x: clientX - left, y: clientY - top };
  };
  let grip: { x: number; y: number; spread: number } | undefined;
  const pinch = (event: TouchEvent) => {
    // One finger is left to the browser's own scrolling.
    if (event.touches.length !== 2) return;
    event.preventDefault();
    const [one, other] = Array.from(event.touches, pointOf);
    const next = {
      x: (one.x + other.x) / 2,
      y: (one.y + other.y) / 2,
      spread: Math.hypot(one.x - other.x, one.y - other.y),
    };
    // Measured from the last event, not from the start: at zoom 1.2, a spread going from 100 to
    // 150 gives 1.8. The first touch only sets the grip.
    if (grip) zoomTo((zoom * next.spread) / grip.spread, grip, next);
    grip = next;
  };
  const letGo = () => {
    if (grip) tellZoom();
    grip = undefined;
  };
  let lastTap = 0;
  const tap = (event: MouseEvent) => {
    // A mouse marks words with a double click.
    if ((event as PointerEvent).pointerType === 'mouse') return;
    const isSecond = event.timeStamp - lastTap < DOUBLE_TAP.time;
    // After a pair the count begins anew, so a third quick tap doesn't zoom back.
    lastTap = isSecond ? 0 : event.timeStamp;
    if (!isSecond) return;
    zoomTo(zoom > 1 ? 1 : DOUBLE_TAP.zoom, pointOf(event));
    tellZoom();
  };
  // One signal takes all the listeners away in `close`.
  const listeners = new AbortController();
  const { signal } = listeners;
  box.addEventListener('touchstart', pinch, { passive: false, signal });
  box.addEventListener('touchmove', pinch, { passive: false, signal });
  box.addEventListener('touchend', letGo, { signal });
  box.addEventListener('touchcancel', letGo, { signal });
  box.addEventListener('click', tap, { signal });

  if (worker) worker.onerror = () => fail('other');
  let task: PDFDocumentLoadingTask | undefined;

  async function open() {
    const data = await read().catch(() => undefined);
    if (!data) return fail('other');
    // Closed while reading: `close` found no task to destroy, so none may begin now.
    if (!isOpen) return;
    // The library can draw JPEG 2000 only with WebAssembly. Without it such pictures would just be missing.
    if (new TextDecoder('latin1').decode(data).includes('/JPXDecode')) return fail('unsupported');
    GlobalWorkerOptions.workerPort = worker ?? null;
    // The library may transfer the bytes to the worker, so they had to be searched before.
    task = getDocument({
      data,
      // The page's policy allows neither.
      useWasm: false,
      isEvalSupported: false,
      verbosity: VerbosityLevel.ERRORS,
    });
    try {
      const document = await task.promise;
      if (!document.numPages) return fail('damaged');
      for (let number = 1; number <= document.numPages && isOpen; number++) {
        const page = await document.getPage(number);
        const { width, height } = page.getViewport({ scale: 1 });
        const element = make('div', { className: 'pdf-sheet' });
        // Gives the empty sheet its height, so the scrolling length is right before anything is
        // drawn.
        element.style.aspectRatio = `${width} / ${height}`;
        sheets.set(element, { page, element, width: 0 });
        column.append(element);
        sight.observe(element);
      }
    } catch (error) {
      fail((error as Error).name === 'PasswordException' ? 'protected' : 'damaged');
    }
  }
  void open();

  function close() {
    isOpen = false;
    clearTimeout(pause);
    sight.disconnect();
    size.disconnect();
    listeners.abort();
    void task?.destroy();
    worker?.terminate();
    // What measured the words stands outside of the box.
    TextLayer.cleanup();
    box.replaceChildren();
  }
  return {
    close,
    zoomTo(wanted) {
      // The app handing back what `tellZoom` told it must not undo a pinch that has gone on since.
      if (wanted === known) return;
      known = wanted;
      zoomTo(wanted);
    },
  };
}
