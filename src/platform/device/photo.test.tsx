/*
 * Checks through both pickers which photos are made smaller, and which of two copies survives. The
 * native side is mocked: a picker hands over one file, the manipulator saves `small.jpg`, and
 * `File` gives the size of that copy and records what is deleted.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { pickFiles, pickPictures } from './pickers';

jest.mock('expo-file-system', () => ({
  File: jest.fn(),
  Directory: jest.fn(),
  Paths: { cache: { uri: 'file:///cache/' }, document: { uri: '' } },
}));

const MB = 1_000_000;

// After the title: type, size as picked, size of the JPEG made from it (0 where none is made), the
// file kept, and what `resize` gets. From 2 MB to 3 MB the original wins, but a HEIC is replaced
// even when it doubles from 0.5 MB to 1 MB.
test.each([
  ['a large photo is sent smaller', 'image/jpeg', 8 * MB, MB, 'small.jpg', { width: 2560 }],
  ['one that would grow stays', 'image/jpeg', 2 * MB, 3 * MB, 'large', { width: 2560 }],
  ['a small one stays', 'image/jpeg', MB / 2, 0, 'large', undefined],
  ['a drawing stays', 'image/png', 8 * MB, 0, 'large', undefined],
  [
    'what the operator takes in no size becomes a JPEG',
    'image/heic',
    MB / 2,
    MB,
    'small.jpg',
    { width: 2560 },
  ],
])('%s', async (_what, mimeType, fileSize, smallSize, expected, resized) => {
  const deleted: string[] = [];
  jest
    .mocked(File)
    .mockImplementation((uri) => ({ size: smallSize, delete: () => deleted.push(String(uri)) }) as never);
  const uri = 'file:///cache/large';
  const picture = { uri, width: 4000, height: 3000, mimeType, fileSize };
  const document = { uri, name: 'Kwit', mimeType, size: fileSize };
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [picture] } as never);
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [document] } as never);
  const saveAsync = async () => ({ uri: 'file:///cache/small.jpg' });
  // Wider than high and over 2560, so the width is what gets limited.
  const renderAsync = async () => ({ width: 4000, height: 3000, saveAsync });

  for (const pick of [() => pickPictures([]), () => pickFiles([], false)]) {
    const resize = jest.fn();
    jest.mocked(ImageManipulator.manipulate).mockReturnValue({ resize, renderAsync } as never);
    const [picked] = await pick();
    expect([picked.uri, picked.type]).toEqual([
      `file:///cache/${expected}`,
      mimeType.replace('heic', 'jpeg'),
    ]);
    expect(resize.mock.calls).toEqual(resized ? [[resized]] : []);
    // Of two copies one stays.
    expect(deleted).toHaveLength(resized ? 1 : 0);
    // `splice(0)` also empties the list, so the second picker's deletions are counted from nought.
    expect(deleted.splice(0)).not.toContain(picked.uri);
  }
});
