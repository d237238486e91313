/*
 * Lays out the photo box, fields and notes for adding or changing a code, and leaves the buttons
 * to the caller. Field values belong to the caller, but the picked photo and upload progress stay
 * here. The caller reaches them through withPhoto, which wraps its request.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { choosePicture, type PickedFile } from '#/app/services/pickFiles';
import { useText } from '#/i18n';
import { Fields } from '#/ui/forms/Fields';
import { FormPage } from '#/ui/forms/FormPage';
import type { Questions } from '#/ui/forms/questions';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { UploadProgress } from '#/ui/uploads/UploadProgress';
import type { Photo } from '../requests';
import { PhotoPickBox } from './PhotoPickBox';

/** Runs a request that takes the picked photo along, and shows how far that has come. */
type WithPhoto = <Answer>(send: (photo: Photo) => Promise<Answer>) => Promise<Answer>;

/** What a new and a changed code share: the photo, the fields and the notes. Its children are the buttons. */
export function CodeForm<Values>({
  presentPicture,
  children,
  ...fields
}: {
  /**
   * Shown until a new photo is picked, and never sent: only image goes into the request.
   */
  presentPicture?: string;
  questions: Questions<Values>;
  values: Values;
  onChange: (change: Partial<Values>) => void;
  children: (withPhoto: WithPhoto) => ReactNode;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const [image, setImage] = useState<PickedFile>();
  // Undefined means that no upload runs. Zero is a real share, so the progress is tested against
  // undefined and appears from the start.
  const [sent, setSent] = useState<number>();
  const note = [styles.note, { color: neutral.darkGray }];

  // Nothing picked leaves the earlier photo in place.
  const pick = async () => {
    const picked = await choosePicture(presentPicture ? 'zdjecie.jpg' : 'zdjecie.jpeg');
    if (picked) setImage(picked);
  };
  // Clears the progress after success and failure alike, and passes the answer or the error on to
  // the caller. Without a picked photo the request still runs, but no progress is drawn.
  const withPhoto: WithPhoto = (send) =>
    send({ image, onProgress: setSent }).finally(() => setSent(undefined));

  return (
    <FormPage>
      <PhotoPickBox uri={image?.uri ?? presentPicture} onPress={pick} />
      <Fields {...fields} />
      <Text style={note}>{t('remember_that_names_cannot_be_repeated')}</Text>
      <Text style={note}>{t('qr_text_have_to_be_accepted')}</Text>
      {image && sent !== undefined && <UploadProgress share={sent} />}
      {children(withPhoto)}
    </FormPage>
  );
}

const styles = StyleSheet.create({ note: { ...font(13), marginVertical: 4 } });
