/*
 * Checks on the file system itself that saved files stay inside the cache's own folder, and that a
 * logout empties the cache.
 */
import { File, Paths } from 'expo-file-system';
import { saveFile } from '#/platform/storage/files';
import { endSession } from './endSession';

test("a user's files lie where no backup takes them, and go with the session", () => {
  const bill = new File(saveFile('../bill.pdf', 'application/pdf', new Uint8Array([1, 2])).uri);
  // Created without `saveFile`, so clearing just the `fetched` folder wouldn't be enough.
  const photo = new File(Paths.cache, 'Camera', 'identity card.jpg');
  photo.create({ intermediates: true });
  expect([bill.uri, bill.size]).toEqual([`${Paths.cache.uri}fetched/bill.pdf`, 2]);

  endSession();
  expect([bill.exists, photo.exists]).toEqual([false, false]);
  expect(Paths.cache.list()).toEqual([]);
});
