/*
 * Lets the user choose a cover and further pictures for an offer, and add new ones from the phone.
 * Both pickers draw on the same known pictures, and what is chosen goes to the caller, who holds
 * the draft. An upload is reported separately and isn't chosen for the draft here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { choosePicture } from '#/app/services/pickFiles';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { MenuButton } from '#/ui/buttons/MenuButton';
import { type ShopPicture, uploadPicture } from '../requests';
import type { OfferDraft } from '../rules';
import { ImagePickerModal } from './ImagePickerModal';
import { PictureStrip } from './PictureStrip';

/** An offer's pictures, out of the shop's own or from the phone. */
export function OfferPictures({
  shopUuid,
  known,
  draft: { cover, pictures },
  onChange,
  onUploaded,
}: {
  shopUuid: string;
  /**
   * While this is empty, both menu buttons are passed as inactive.
   */
  known: ShopPicture[];
  draft: OfferDraft;
  /**
   * Gets just the changed field, the cover or the pictures, so the caller must merge it into the
   * draft.
   */
  onChange: (change: Partial<OfferDraft>) => void;
  onUploaded: (picture: ShopPicture) => void;
}) {
  const t = useText();
  // One value serves both pickers, so they can't be open together; undefined means that both are
  // closed.
  const [picker, setPicker] = useState<'cover' | 'more'>();
  const [isSending, setIsSending] = useState(false);
  // Backing out of the choice ends here before the button turns busy. An upload that returns no
  // picture ends the busy state and reports nothing.
  async function upload() {
    const file = await choosePicture();
    if (!file) return;
    setIsSending(true);
    const picture = await uploadPicture(shopUuid, file);
    setIsSending(false);
    if (picture) onUploaded(picture);
  }
  // Whatever value a picker passes to setIsVisible, the call closes it.
  const shared = { data: known, setIsVisible: () => setPicker(undefined) };
  return (
    <View style={{ marginTop: 10 }}>
      <MenuButton
        label={`${t('fundraising__add_main_photo')} *`}
        iconName="frontPic"
        isActive={known.length > 0}
        onPress={() => setPicker('cover')}
      />
      <PictureStrip pictures={cover ? [cover] : []} />
      <MenuButton
        label={t('lbl__secondary_photos')}
        iconName="copy"
        isActive={known.length > 0}
        onPress={() => setPicker('more')}
      />
      <PictureStrip pictures={pictures} />
      <ButtonNext label={t('choose_from_gallery')} isLoading={isSending} onPress={upload} />
      <ImagePickerModal
        {...shared}
        isVisible={picker === 'cover'}
        label={t('fundraising__add_main_photo')}
        onSelect={(picture) => onChange({ cover: picture })}
      />
      <ImagePickerModal
        {...shared}
        multipick
        isVisible={picker === 'more'}
        label={t('lbl__secondary_photos')}
        userSelectedImages={pictures}
        onSubmitLabel={t('confirm')}
        onSubmit={(chosen) => onChange({ pictures: chosen })}
      />
    </View>
  );
}
