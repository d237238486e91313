/*
 * Holds the lean components against the library's: each case is drawn with both sets and must give
 * the same markup. A last test checks that a view keeps the state of its children when its touch
 * handlers change.
 */
import { act, createElement as h, type ReactElement, useState } from 'react';
import LibraryPressable from 'react-native-web/dist/exports/Pressable';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';
import LibraryText from 'react-native-web/dist/exports/Text';
import LibraryView from 'react-native-web/dist/exports/View';
import Pressable from './Pressable';
import Text from './Text';
import View from './View';

const { create } = require('react-test-renderer');

// React expects the first flag wherever `act` is used.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true, IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

const lean = { View, Text, Pressable };
/**
 * The shared type lets a case take either set.
 */
const library: typeof lean = { View: LibraryView, Text: LibraryText, Pressable: LibraryPressable };

/**
 * `act` lets effects and state updates finish before the result is read.
 */
function draw(element: ReactElement) {
  let drawn: any;
  act(() => {
    drawn = create(element);
  });
  return drawn;
}

/** Elements and attributes, without what a browser can't tell apart. */
const markup = (element: ReactElement) =>
  JSON.parse(
    JSON.stringify(draw(element).toJSON(), (name, value) => {
      // The order of class names in an attribute means nothing to CSS, so it mustn't fail the
      // comparison.
      if (name === 'className') return value.split(' ').sort();
      // These are left out on both sides, so a difference in them goes unnoticed here.
      if (['ref', 'onFocus', 'onBlur', 'onKeyDown'].includes(name)) return undefined;
      // Functions are compared only by being there. Null becomes undefined, which JSON drops, so a
      // null attribute equals a missing one.
      return typeof value === 'function' ? 'a function' : (value ?? undefined);
    }),
  );

const sheet = StyleSheet.create({ box: { padding: 4, marginStart: 8 }, wider: { padding: 9 } });
/**
 * Start and end change sides with the direction, so the same styles must come out differently
 * under `rtl`.
 */
const sided = [sheet.box, { paddingEnd: 3 }];
const nothing = () => {};

/**
 * Each case builds its tree from the parts it is handed, so that both sets get the same
 * properties.
 */
const CASES: Record<string, (parts: typeof lean) => ReactElement> = {
  'styles in any order': ({ View }) =>
    h(
      View,
      { style: [sheet.box, false, [{ padding: 1 }, sheet.wider]] },
      h(View, { style: [sheet.box, sheet.wider, { padding: 1 }] }),
      h(View, { style: [sheet.box, sheet.wider, { padding: 2, transform: [{ scale: 2 }] }] }),
      h(View, { style: [sheet.wider, { padding: undefined }] }),
      h(View, { style: [sheet.wider, { padding: null }], pointerEvents: 'box-none' }),
    ),
  'the same styles in both directions': ({ View, Text }) =>
    h(
      View,
      { style: sided },
      h(
        View,
        { dir: 'rtl', style: sided },
        h(Text, { style: sided }, 'a'),
        h(View, { dir: 'ltr', style: sided }),
      ),
    ),
  'roles and states': ({ View, Text }) =>
    h(
      View,
      { role: 'main', tabIndex: -1, 'aria-label': 'Home', 'aria-hidden': false, testID: 'home', unknown: 1 },
      h(View, { 'aria-hidden': true, inert: true, nativeID: 'id' }),
      h(View, { role: 'progressbar', 'aria-valuenow': 0, 'aria-live': 'none', focusable: true }),
      h(Text, { role: 'heading', 'aria-level': 2 }, 'a'),
      h(Text, { role: 'link', onPress: nothing }, 'b'),
    ),
  'lines, and what stands in a text': ({ View, Text }) =>
    h(
      Text,
      { numberOfLines: 3, selectable: false },
      h(Text, { numberOfLines: 1, selectable: true }, 'a', h(Text, null, 1)),
      h(View),
    ),
  // Nothing is pressed while drawing, so the first button's style function yields `sheet.box`.
  buttons: ({ View, Pressable }) =>
    h(
      View,
      null,
      h(Pressable, { role: 'button', style: ({ pressed }: any) => !pressed && sheet.box }),
      h(Pressable, { role: 'button', disabled: true }),
      h(Pressable, { role: 'tab', tabIndex: -1, 'aria-selected': false }),
    ),
};

test.each(Object.keys(CASES))('the same elements as the library’s: %s', (name) => {
  expect(markup(CASES[name](lean))).toEqual(markup(CASES[name](library)));
});

test('what a view holds is kept when it begins or ends to hear of touches', () => {
  const made = jest.fn();
  // React calls the initialiser of a state once per mount. Were the child mounted anew by either
  // update, `made` would be called again.
  const Child = () => void useState(made);
  const view = (props: object) => h(View, props, h(Child));
  const drawn = draw(view({}));
  // First the view gets a responder property, then it loses it: both changes have to leave the
  // child in place.
  act(() => drawn.update(view({ onStartShouldSetResponder: nothing })));
  act(() => drawn.update(view({})));
  expect(made).toHaveBeenCalledTimes(1);
});
