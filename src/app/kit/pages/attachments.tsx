/*
 * Feeds three groups of form controls from local state, so a typed digit or a press goes through a
 * callback into state and comes back as a new prop. The PIN, the file names and the chosen zone
 * are separate states that don't affect one another.
 */
import { useState } from 'react';
import { AttachmentPicker } from '#/ui/forms/AttachmentPicker';
import { PinDotsInput } from '#/ui/forms/PinDotsInput';
import { SelectableList } from '#/ui/forms/SelectableList';
import { Case } from '../Case';

/**
 * encodeURIComponent escapes the quotes, spaces and angle brackets of the markup, so the whole
 * drawing fits in one data URI.
 */
const PHOTO = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="200"><rect width="300" height="200" fill="teal"/></svg>',
)}`;

export default function Attachments() {
  const [pin, setPin] = useState('12');
  // A press with append adds one name built from the current count, so the two names here are
  // joined by added-2.pdf. A press without it replaces the whole list with changed.pdf.
  const [names, setNames] = useState([
    'payslip-march.pdf',
    'a-document-with-a-very-long-name-that-does-not-fit.pdf',
  ]);
  // Keeps the name of the zone and not its id, because currentSelect is given the name.
  const [zone, setZone] = useState('Zone A');
  return (
    <>
      <Case title="PinDotsInput">
        <PinDotsInput value={pin} onChangeText={setPin} autoFocus={false} error="Wrong PIN" />
      </Case>
      <Case title="SelectableList">
        <SelectableList
          label="Parking zones"
          currentSelect={zone}
          onPress={({ name }) => setZone(name)}
          data={[
            { id: 1, name: 'Zone A', subText: 'PLN 4 an hour' },
            { id: 2, name: 'Zone B', iconName: 'motorwayEnter' },
          ]}
        />
        <SelectableList isLoading data={[{ id: 1, name: 'Zone C' }]} />
        <SelectableList listEmptyText="No zones here" label="Not shown" />
      </Case>
      <Case title="AttachmentPicker">
        <AttachmentPicker
          documents={names.map((name) => ({ name }))}
          onPress={(how) => setNames(how?.append ? [...names, `added-${names.length}.pdf`] : ['changed.pdf'])}
          onRemovePress={(gone) => setNames(names.filter((name) => name !== gone))}
        />
        <AttachmentPicker label="Add a photo of the back" />
        <AttachmentPicker photoUri={PHOTO} />
      </Case>
    </>
  );
}
