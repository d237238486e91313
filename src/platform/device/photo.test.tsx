import { File } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { pickPictures } from './pickers';

jest.mock('expo-file-system', () => ({
  File: jest.fn(),
  Directory: jest.fn(),
  Paths: { cache: { uri: 'file:///cache/' }, document: { uri: '' } },
}));

const MB = 1_000_000;

test.each([
  ['a large photo is sent smaller', 'image/jpeg', 8 * MB, MB, 'small.jpg', { width: 2560 }],
  ['one that would grow stays', 'image/jpeg', 2 * MB, 3 * MB, 'large', { width: 2560 }],
  ['a small one stays', 'image/jpeg', MB / 2, 0, 'large', undefined],
  ['a drawing stays', 'image/png', 8 * MB, 0, 'large', undefined],
])('%s', async (_what, mimeType, fileSize, smallSize, expected, resized) => {
  const deleted: string[] = [];
  jest
    .mocked(File)
    .mockImplementation((uri) => ({ size: smallSize, delete: () => deleted.push(String(uri)) }) as never);
  const photo = { uri: 'file:///cache/large', width: 4000, height: 3000, mimeType, fileSize };
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [photo] } as never);
  const resize = jest.fn();
  const saveAsync = async () => ({ uri: 'file:///cache/small.jpg' });
  jest
    .mocked(ImageManipulator.manipulate)
    .mockReturnValue({ resize, renderAsync: async () => ({ saveAsync }) } as never);

  const [picked] = await pickPictures([]);
  expect(picked.uri).toBe(`file:///cache/${expected}`);
  expect(resize.mock.calls).toEqual(resized ? [[resized]] : []);
  // Of two copies one stays.
  expect(deleted).toHaveLength(resized ? 1 : 0);
  expect(deleted).not.toContain(picked.uri);
});
