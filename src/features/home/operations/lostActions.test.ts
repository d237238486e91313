/*
 * Runs two actions against canned server answers and checks what the user gets to see when an
 * action is lost: a notice after hiding an operation, and the mark of a like, which is set at once
 * and taken back later.
 */
import { useNotices } from '#/app/services/notices';
import { answerAll } from '#/test/answers';
import { likeOperation } from './likeOperation';
import { hideShowOperation, STATUSES } from './requests';
import type { UserOperation } from './userOperation';

beforeEach(() => useNotices.setState({ failure: null, toasts: [] }));

test.each([
  ['tells nothing when it worked', 200, false],
  ['tells when it was refused', 400, true],
  ['tells when the operator fails', 500, true],
])('hiding an operation %s', async (_what, status, isTold) => {
  answerAll(status);
  await hideShowOperation(STATUSES.HIDE, 1);
  expect(useNotices.getState().failure !== null).toBe(isTold);
});

test.each([
  ['arrives', 200, true],
  // It was liked before.
  ['is refused', 400, true],
  ['gets lost at the operator', 500, false],
])('the mark of a like that %s', async (_what, status, isMarked) => {
  answerAll(status);
  let mark = false;
  likeOperation({ operationId: 1 } as UserOperation, false, (isLiked) => {
    mark = isLiked;
  });
  expect(mark).toBe(true);
  // likeOperation returns no promise to await. A timer of zero fires after the waiting promise
  // callbacks, so the answer has been handled by then.
  await new Promise((resolve) => setTimeout(resolve, 0));
  expect(mark).toBe(isMarked);
});
