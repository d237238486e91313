/*
 * Checks that a failure to draw stays where it happens: in a list it costs one row, in a sheet
 * only the sheet. Both tests fail through the voucher whose offer is null, which the `!` hides
 * from the compiler but not at run time.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { closeFailure, useNotices } from '#/app/services/notices';
import { Floating } from './layer/Floating';
import { Layer } from './layer/Layer';
import { RefreshList } from './RefreshList';
import { Text } from './Text';

interface Voucher {
  id: number;
  /** Null when the operator has deleted it. */
  offer: { name: string } | null;
}

const VOUCHERS: Voucher[] = [
  { id: 1, offer: { name: 'Cinema' } },
  { id: 2, offer: null },
  { id: 3, offer: { name: 'Theatre' } },
];

beforeEach(() => {
  // React tells of what a boundary has caught.
  jest.spyOn(console, 'error').mockImplementation();
});

test.each([
  ['', undefined],
  [' of even rows', 60],
])(
  'a row that cannot be drawn leaves the others in a list%s, and comes once it is sound',
  (_kind, rowHeight) => {
    const list = (rows: Voucher[]) => (
      <RefreshList
        list={{ rows, reload: () => {} }}
        rowKey={({ id }) => id}
        rowHeight={rowHeight}
        renderRow={({ offer }) => <Text>{offer!.name}</Text>}
      />
    );
    render(list(VOUCHERS));
    expect(screen.getByText('Cinema')).toBeTruthy();
    expect(screen.getByText('Theatre')).toBeTruthy();
    // This query throws on more than one match, so exactly one row has failed.
    expect(screen.getByText('the_service_is_temporarily_unavailable')).toBeTruthy();
    // Every voucher becomes a new object here, and a boundary that is given another record forgets
    // its failure.
    screen.rerender(list(VOUCHERS.map((voucher) => ({ ...voucher, offer: { name: 'Zoo' } }))));
    expect(screen.getAllByText('Zoo')).toHaveLength(3);
  },
);

test('a sheet that cannot be drawn closes and says so, and the screen below stays', () => {
  // The error has to come from a component inside the sheet; read in `Owner` itself, it would take
  // down the whole tree.
  const Broken = () => <Text>{VOUCHERS[1].offer!.name}</Text>;
  function Owner() {
    const [isVisible, setIsVisible] = useState(true);
    return (
      <Layer>
        <Text>{isVisible ? 'Open' : 'Closed'}</Text>
        <Floating isVisible={isVisible} onRequestClose={() => setIsVisible(false)}>
          <Broken />
        </Floating>
      </Layer>
    );
  }
  render(<Owner />);
  expect(screen.getByText('Closed', { includeHiddenElements: true })).toBeTruthy();
  expect(useNotices.getState().failure).toBeTruthy();
  // The notice is kept outside the tree that was rendered, so it is closed by hand.
  act(closeFailure);
});
