/*
 * Demo page that sends a picture, a file or a photo to the server and shows what came back. All
 * three sources end in the same function, which resets the progress and posts the file. Progress
 * goes straight into state, and a successful answer brings the name, size and address to show.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import { APINames, DataSource } from '#/app/services/dataSource';
import { chooseFiles, choosePicture, type PickedFile } from '#/app/services/pickFiles';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Camera } from '#/ui/uploads/Camera';
import { UploadProgress } from '#/ui/uploads/UploadProgress';
import { Case } from '../Case';

interface Arrived {
  name: string;
  size: number;
  url: string;
}

export default function Uploads() {
  const { neutral } = usePalette();
  const [hasCamera, setHasCamera] = useState(false);
  // Begins part of the way, so that the bar has something to show before anything is sent.
  const [share, setShare] = useState(0.4);
  const [arrived, setArrived] = useState<Arrived>();

  // Takes undefined too, because a choice may bring no file: an empty list from chooseFiles gives
  // an undefined first item. It then returns before touching the camera or the progress.
  const send = (file: PickedFile | undefined) => {
    if (!file) return;
    setHasCamera(false);
    // Clears the share left by the sample value or an earlier upload. The earlier result stays on
    // show until a new answer with status 200 replaces it.
    setShare(0);
    // The outer data is the answer's body, and the file's details lie in a field of it that is
    // also called data.
    void DataSource.use(APINames.SERVICE).post<{ data: Arrived }>(
      '/kit/files',
      { body: { file }, fromPress: true },
      { onProgress: setShare, onStatus200: ({ data }) => setArrived(data.data) },
    );
  };

  return (
    <>
      <Case title="Pickers and Camera">
        <View style={{ gap: 8 }}>
          <PrimaryButton label="Send a picture" onPress={() => void choosePicture().then(send)} />
          <PrimaryButton
            label="Send a file"
            onPress={() => void chooseFiles().then(([file]) => send(file))}
          />
          <PrimaryButton label="Camera on or off" onPress={() => setHasCamera(!hasCamera)} />
          {hasCamera && (
            <View style={{ height: 420 }}>
              <Camera onPhoto={send} />
            </View>
          )}
        </View>
      </Case>
      <Case title="UploadProgress">
        <UploadProgress share={share} />
        {arrived && (
          <>
            <Text style={[font(14), { color: neutral.darkGray }]}>
              Arrived: {arrived.name}, {arrived.size} bytes
            </Text>
            <Image
              aria-label="What arrived"
              source={{ uri: arrived.url }}
              resizeMode="contain"
              style={{ height: 200 }}
            />
          </>
        )}
      </Case>
    </>
  );
}
