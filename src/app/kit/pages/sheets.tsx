/*
 * Demo page that opens the sheets, dialogs and notices. One string in state names the sheet that
 * is open, so at most one of those tied to it shows at a time. A button sets the name, the sheet
 * with the same name becomes visible, and closing it empties the string. Handlers of several
 * sheets add a word to a list at the top, which shows that they were called.
 */
import { useState } from 'react';
import { showFailure, toast } from '#/app/services/notices';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { PhoneNumberField } from '#/ui/forms/NumberFields';
import { BottomSheetModal } from '#/ui/sheets/BottomSheetModal';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { FilterModal } from '#/ui/sheets/FilterModal';
import { InfoBubble } from '#/ui/sheets/InfoBubble';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { VerifyAccountModal } from '#/ui/sheets/VerifyAccountModal';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Case } from '../Case';

/**
 * Twelve copies make a text long enough to try how the dialog copes with more content than usual.
 */
const long = 'The transfer is on its way. The recipient gets it within a minute, at night too. '.repeat(12);

export default function Sheets() {
  const palette = usePalette();
  // Holds the name of the open sheet, or an empty string when none is. No sheet may therefore have
  // an empty name.
  const [open, setOpen] = useState('');
  // Words stay in the order in which the handlers ran, and a repeated one is listed again.
  const [done, setDone] = useState<string[]>([]);
  // The two filter values live here and not inside the sheet, so they outlast its closing.
  const [phone, setPhone] = useState('');
  const [name, setName] = useState('');
  // Makes the pair of props that ties a sheet to the shared name. With open at 'Verify',
  // sheet('Verify') is visible and sheet('Filters') isn't. Names must be unique, or two sheets
  // would open together.
  const sheet = (name: string) => ({
    isVisible: open === name,
    // False empties the shared name whichever sheet sends it, without checking that this sheet is
    // the open one.
    setIsVisible: (isVisible: boolean) => setOpen(isVisible ? name : ''),
  });
  // Returns a handler for later instead of adding the word now. The updater form builds on the
  // latest list, so two calls before a redraw both count.
  const tell = (what: string) => () => setDone((all) => [...all, what]);
  const text = [font(14), { color: palette.neutral.darkGray }];
  // Its name must match the one given to sheet() exactly, or the button opens nothing. The two
  // InfoBubbles have no opener here: they get the same props and set the name themselves.
  const opener = (name: string) => (
    <Case title={name}>
      <PrimaryButton label={name} onPress={() => setOpen(name)} />
    </Case>
  );
  return (
    <>
      <Text style={text}>Done: {done.join(', ')}</Text>
      {opener('Success')}
      <InfoModal
        {...sheet('Success')}
        label="Sent"
        content="Your transfer is on its way."
        onConfirm={tell('success')}
      />
      {opener('Failure')}
      <InfoModal
        {...sheet('Failure')}
        isSuccess={false}
        label="No access to the camera"
        content="Allow the camera in the settings, and try again."
        settingsLink
        settingsLabel="Settings"
        onConfirm={tell('failure')}
      />
      {opener('Question')}
      <ConfirmModal
        {...sheet('Question')}
        label="Delete the card?"
        content="You can add it again later."
        onConfirmLabel="Delete"
        onConfirm={tell('deleted')}
      />
      {opener('Long text')}
      <ConfirmModal
        {...sheet('Long text')}
        label="Datenschutzgrundverordnung"
        content={long}
        hideCancelButton
        onConfirm={tell('read')}
      />
      {opener('Verify')}
      <VerifyAccountModal {...sheet('Verify')} userStatus="active" />
      {opener('Buttons only')}
      <BottomSheetModal {...sheet('Buttons only')} onModalHide={tell('hidden')}>
        {({ onClose }) => <PrimaryButton inverted label="Close" onPress={onClose} />}
      </BottomSheetModal>
      {opener('Filters')}
      <FilterModal {...sheet('Filters')}>
        <PhoneNumberField
          label="Phone number"
          areaCode="48"
          validators={{ mobilePhoneMask: 'XXX-XXX-XXX' }}
          maskName="mobilePhoneMask"
          value={phone}
          onChangeText={setPhone}
        />
        <FormTextInput label="Name" value={name} onChangeText={setName} />
      </FilterModal>
      <Case title="InfoBubble">
        <InfoBubble
          {...sheet('Help')}
          content={<Text style={text}>Cashback comes within 30 days after the purchase.</Text>}
        />
        <InfoBubble {...sheet('Help 2')} invertStyles buttonSize={20} textSize={15} />
      </Case>
      <Case title="Notices">
        <PrimaryButton label="Toast" onPress={() => toast('Copied')} />
        <PrimaryButton label="Failed request" onPress={() => showFailure()} style={{ marginTop: 10 }} />
      </Case>
    </>
  );
}
