/*
 * Drives the discount field as a host screen would: `setUp` renders it with setters that write
 * into a plain `host` object, and holds each request open until the test answers it. That makes
 * the moment between pressing and answering testable, such as a price change in between. Each test
 * then compares what the host was told with what the user sees.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { APINames, DataSource } from '#/app/services/dataSource';
import { useNotices } from '#/app/services/notices';
import { t } from '#/i18n';
import DiscountCode, { TYPES } from './DiscountCode';

// Toasts go away by themselves.
beforeEach(() => void jest.useFakeTimers());

/**
 * The default type takes codes of exactly six characters, which is why the codes typed in most
 * tests are that long.
 */
function setUp(operationType: string = TYPES.CARD_SERVICES) {
  const host = { id: undefined as unknown, price: undefined as unknown, isBusy: false };
  const field = (originalPrice: number) => (
    <DiscountCode
      operationType={operationType}
      originalPrice={originalPrice}
      setDiscountCodeId={(id) => (host.id = id)}
      setDiscountPrice={(price) => (host.price = price)}
      setIsLoading={(isLoading) => (host.isBusy = isLoading)}
    />
  );
  // Holds the resolver of the latest request, so a test must call `enter` before `answer`.
  let answer: (response: unknown) => void = () => {};
  const read = jest
    .spyOn(DataSource.use(APINames.LARAVEL_WALLET), 'read')
    .mockImplementation(() => new Promise<any>((resolve) => (answer = resolve)));
  // Spying again on a method that is already spied on gives back the same mock. Without clearing
  // it, the second `setUp` of a test would still count the calls of the first.
  read.mockClear();
  render(field(50));
  return {
    host,
    read,
    setPrice: (price: number) => screen.rerender(field(price)),
    enter: (code: string) => {
      fireEvent.changeText(screen.getByLabelText(t('discounts_code')), code);
      fireEvent.press(screen.getByText(t('apply_discount_code')));
    },
    // An undefined status resolves the request with undefined, which stands for no answer at all.
    answer: (status: number | undefined, data?: unknown) =>
      act(async () => answer(status && { status, data })),
  };
}

test('a code that makes it free counts until the price changes', async () => {
  const { host, read, enter, answer, setPrice } = setUp();
  expect(host).toMatchObject({ id: '', price: 0 });
  enter('GRATIS');
  expect(host.isBusy).toBe(true);
  expect(read.mock.calls[0][1]?.body).toEqual({
    price: 50,
    operation_type: 'card_services',
    code: 'GRATIS',
  });
  await answer(200, { data: { fixed_price: 0, discount_code_id: 7 } });
  expect(host).toEqual({ id: 7, price: 0, isBusy: false });
  screen.getByText(`${t('discounts__correct_code_save')} 50.00 PLN`);

  setPrice(60);
  // The new price remounts the entry, which takes back the id 7 that was accepted for 50.
  expect(host.id).toBe('');
  enter('TANIEJ');
  // The price changes while TANIEJ is still being checked for 60, so its answer must not reach the
  // host.
  setPrice(70);
  await answer(200, { data: { fixed_price: 48, discount_code_id: 8 } });
  expect(host).toEqual({ id: '', price: 0, isBusy: false });
});

test.each<[string, number | undefined, unknown, () => string]>([
  ['a wrong code', 400, { code: 522, data: { code: ['wrong'] } }, () => t('discounts__errors__incorrect')],
  ['a used-up pool', 400, { code: 522, data: {} }, () => t('discounts__errors__out_of_stock')],
  [
    'a price that nobody can read',
    200,
    { data: { fixed_price: '', discount_code_id: 7 } },
    () => t('something_was_wrong'),
  ],
  ['a failing server', 500, undefined, () => t('something_was_wrong')],
  ['no answer', undefined, undefined, () => t('something_was_wrong')],
])('after %s the user is told, and can try another code', async (_, status, data, message) => {
  const { host, read, enter, answer } = setUp();
  enter('ROZDAN');
  await answer(status, data);
  expect(useNotices.getState().toasts.at(-1)?.text).toBe(message());
  expect(host).toEqual({ id: '', price: 0, isBusy: false });
  enter('TANIEJ');
  // The second call shows that the field and its button work again after the failure.
  expect(read).toHaveBeenCalledTimes(2);
});

test('vouchers have codes of five to ten characters, all else of six', () => {
  const voucher = setUp(TYPES.TALVEK);
  voucher.enter('BON10');
  expect(voucher.read).toHaveBeenCalledTimes(1);
  screen.unmount();
  const card = setUp();
  card.enter('BON10');
  expect(card.read).not.toHaveBeenCalled();
});
