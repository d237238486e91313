// Copies the icon paths that the app uses out of @mdi/js, whose one file is too large to be bundled.
// After a change of the tables: node scripts/icons.mjs
import { execFileSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import * as mdi from '@mdi/js';

/**
 * A row ends at a comma, a line break or both, and the blanks around that mark go with it, so an
 * empty line between groups makes no row. Without the trim, the line break after the opening
 * backtick would make a first row with no name. "menu menu, times close" becomes { menu: 'menu',
 * times: 'close' }. Words after the second are ignored, and when a key stands twice in one table,
 * the later row wins silently.
 */
const table = (text) =>
  Object.fromEntries(
    text
      .trim()
      .split(/\s*[,\n]\s*/)
      .map((row) => row.split(/\s+/)),
  );

/** Small signs of buttons, fields and headers. They are part of the first load: add only what is needed. */
const glyphs = table(`
  building domain, chart-pie chart-pie, eraser eraser, menu menu
  closecircleo close-circle-outline, caretdown menu-down, search1 magnify, ellipsis1 dots-horizontal
  setting cog-outline, question help, times close, eye-slash eye-off, gps-fixed crosshairs-gps
  filter-list filter-variant, doubleleft chevron-double-left, file1 file-outline, pdffile1 file-pdf-box
  arrowleft arrow-left, arrowup arrow-up, arrowdown arrow-down, check check, plus plus, minus minus, redo redo, file file
  envelope email-outline, sharealt share-variant-outline, logout logout
  camera camera-outline, picture image-outline, team account-multiple-plus-outline, download download
  eye eye, exclamation exclamation, chevron-down chevron-down, chevron-left chevron-left
  chevron-right chevron-right, chevron-up chevron-up, heart heart, heart-outline heart-outline
  thumb-up thumb-up, thumb-up-outline thumb-up-outline, trash-alt trash-can-outline, edit pencil, undo undo, refresh refresh
`);

/** Pictures by the keys that screens and servers use. */
const pictures = table(`
  cashback cash-refund, cashbackHand hand-coin-outline, coins hand-coin, money cash, moneyBag sack
  withdraw cash-minus, loan cash-clock, transferMoney cash-fast, transfer bank-transfer
  transferDone bank-check, transfers swap-horizontal, topUp wallet-plus-outline
  currencyExchange currency-eur, budget chart-donut, limits speedometer, financial finance
  tariff tag-outline, calculator calculator, donation hand-heart-outline, fundraising piggy-bank-outline
  coupon ticket-percent-outline

  creditCard credit-card-outline, cardActivate credit-card-check-outline, cardAdd credit-card-plus-outline
  cardBlock credit-card-lock-outline, cardBlockInfo credit-card-off-outline
  cardPermBlock credit-card-remove-outline, cardCheckout credit-card-fast-outline
  cardPinShow credit-card-search-outline, cardPinChange lock-reset, cardTransfer credit-card-sync-outline

  bus bus, publicTransport bus-multiple, trolleybus bus-electric, tram tram, bike motorbike, sedan car-side
  suv car-estate, sport car-sports, audi car-hatchback, parking parking, etoll highway, mapMarker map-marker
  motorwayEnter boom-gate-arrow-up-outline, motorwayExit boom-gate-arrow-down-outline
  motorwayCheck boom-gate-up-outline, pathStart circle-outline, pathMid dots-vertical
  ticket ticket-confirmation-outline, ticketBuy ticket-outline, travel airplane
  package package-variant-closed, inpost package-variant, packageDelivery truck-delivery-outline

  user account-outline, personal account-details-outline, affiliate account-multiple-plus
  invitation account-plus-outline, removeEmployee account-remove-outline, preVerify account-clock-outline
  idCard card-account-details-outline, frontPic badge-account-horizontal-outline, backPic card-text-outline
  selfiePic face-man-outline, phoneContact card-account-phone-outline, applause hand-clap
  concierge room-service-outline

  documents file-document-multiple-outline, file file-outline, agreements file-sign, copy content-copy
  printer printer-outline, barcode barcode, recent clipboard-text-clock-outline
  survey clipboard-check-outline, history history, briefcase briefcase-outline, categories shape-outline
  legalAssistance scale-balance, hourglass timer-sand, hammer gavel

  chat chat-outline, emailContact email-fast-outline, envelopeHome email-outline, envelope email-open-outline
  notificationBell bell-outline, campaigns bullhorn-outline, phone phone-outline, smartphone cellphone
  phoneShare cellphone-wireless, cloudShare cloud-download-outline, link link-variant, language translate
  tutorial school-outline, play play, webSearch magnify, live broadcast

  security shield-lock-outline, lock lock-outline, pinCode form-textbox-password, eye eye-outline, fingerprint fingerprint
  alarm alarm-light-outline, info information-variant, questionMark help-circle-outline
  successInfo check-circle-outline, failureInfo close-circle-outline, noSignal wifi-off
  planetFlag flag-outline, renew autorenew, clock clock-outline, calendar calendar-month-outline, cogs cogs
  gears cog-outline, menu menu

  entertainment wallet-giftcard, gamesAndSoftware gamepad-variant-outline, shoppingBags shopping-outline
  insurance umbrella-outline, life heart-pulse, heart heart, cat cat, dog dog, animals paw-outline
  animalFeeders paw, feedingBowl bowl, feedingBowlEmpty bowl-outline, chatAIBlack robot-outline
`);

/** Ready shapes inside our own drawings. */
const shapes = table(`
  basket basket-outline, gift gift-outline, giftSolid gift, globe web, house home-variant-outline
  handset phone, pin map-marker, share share-variant-outline, chevrons chevron-double-right
  sparkle star-four-points, notebook notebook-outline, lock lock, bubble message-outline
  everyday lightbulb, savings piggy-bank, law scale-balance, health heart-pulse, market chart-line, travel earth
`);

/**
 * A name is turned into an export of the package by raising its first letter and each letter after
 * a dash, and dropping the dashes: "close-circle-outline" is looked up as mdiCloseCircleOutline.
 * The key stays as the table has it, and several keys may lead to one icon.
 */
const paths = (icons) =>
  Object.entries(icons).map(([key, name]) => {
    // oxlint-disable-next-line import/namespace
    const path = mdi[`mdi${name.replace(/(^|-)(.)/g, (_all, _dash, letter) => letter.toUpperCase())}`];
    // An export that doesn't exist reads as undefined, which the template below would write out as
    // the word "undefined". The error is thrown while `files` is still being built, so a misspelt
    // name stops the script before either file is touched.
    if (!path) throw new Error(`There is no icon "${name}"`);
    // Key and path go between single quotes without escaping, so neither may hold a quote or a
    // backslash. A key with a dash, such as eye-slash, needs the quotes to be a property name.
    return `'${key}': '${path}',`;
  });

/**
 * The name given here is the one to import. The line break at the end lets two records stand in
 * one file with an empty line between them.
 */
const record = (name, icons) => `export const ${name} = {\n${paths(icons).join('\n')}\n};\n`;

/**
 * It heads both files, to name the licence of the path data and the script to change instead: an
 * edit by hand is lost at the next run.
 */
const NOTE = `// Made by scripts/icons.mjs. Path data on a grid of 24 units from Material Design Icons by the
// Pictogrammers (package @mdi/js), Apache License 2.0, https://www.apache.org/licenses/LICENSE-2.0\n`;

/**
 * The paths count from the working directory, so the script must be started in the project's root.
 * Glyphs have a file of their own, apart from the larger set of pictures. Each table is a separate
 * record, so a key may mean different icons: `lock` is lock-outline among the pictures and lock
 * among the shapes.
 */
const files = {
  'src/ui/artwork/glyphPaths.ts': record('glyphPaths', glyphs),
  'src/ui/artwork/picturePaths.ts': `${record('picturePaths', pictures)}\n${record('shapePaths', shapes)}`,
};
for (const [file, content] of Object.entries(files)) writeFileSync(file, `${NOTE}\n${content}`);
// The writes above are synchronous, so Biome finds both files complete. It formats them in place,
// with its lint rules off. If it fails, execFileSync throws and the script ends with an error, but
// the new files stay on the disk.
execFileSync('npx', ['biome', 'check', '--write', '--linter-enabled=false', ...Object.keys(files)], {
  stdio: 'inherit',
});
