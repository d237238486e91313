/*
 * Shows the controls for choosing: check boxes, consents, switches and radio groups. One boolean
 * is shared by the check boxes, the agreement row and the first switch, so a change in one of them
 * shows in the others. The radio group and the help text have states of their own.
 */
import { useState } from 'react';
import { replaceHtmlTagAgreement } from '#/ui/blocks/agreementText';
import { AgreementRow, RegulationConsent } from '#/ui/forms/AgreementRow';
import { CheckBox } from '#/ui/forms/CheckBox';
import { FormRadio } from '#/ui/forms/FormRadio';
import { SwitchRow } from '#/ui/forms/SwitchRow';
import { Text } from '#/ui/Text';
import { Case } from '../Case';

/**
 * Holds a strong tag nested in a link, with text on both sides. It goes through
 * replaceHtmlTagAgreement before AgreementRow gets it.
 */
const CONSENT =
  'I agree that Brellum may process my data to send me offers. <a href="https://example.org/terms"><strong>Read the terms</strong></a> before you decide.';

export default function Choices() {
  const [isOn, setIsOn] = useState(false);
  // The owner of the box holds this flag, so the help opens and closes through setIsInfoVisible.
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  // Stores the value of an option, not its text. Options 2 and 3 share the text 'Medium', so the
  // value alone tells them apart.
  const [size, setSize] = useState<number>(2);
  // Spread into the controls that take onChangeValue; SwitchRow names its callback onValueChange,
  // so it is wired by hand.
  const flip = { value: isOn, onChangeValue: setIsOn };
  return (
    <>
      <Case title="CheckBox">
        <CheckBox {...flip} label="Remember this phone" />
        <CheckBox {...flip} label="A required box" required />
        <CheckBox {...flip} label="Not editable" editable={false} />
        <CheckBox {...flip} label="All consents" addGroupStyle />
        <CheckBox
          {...flip}
          label="With help, the box at the end"
          position="right"
          info
          isInfoVisible={isHelpOpen}
          setIsInfoVisible={setIsHelpOpen}
          content={<Text>What it means.</Text>}
        />
      </Case>
      <Case title="AgreementRow">
        <AgreementRow {...flip} content={replaceHtmlTagAgreement(CONSENT)} required />
      </Case>
      <Case title="RegulationConsent">
        <RegulationConsent url="https://example.org/terms" />
      </Case>
      <Case title="SwitchRow">
        <SwitchRow label="Log in with your fingerprint" value={isOn} onValueChange={setIsOn} />
        <SwitchRow label="Always off" />
      </Case>
      <Case title="FormRadio">
        <FormRadio
          label="Size of the parcel"
          value={size}
          onChange={setSize}
          data={[
            { value: 1, text: 'Small' },
            { value: 2, text: 'Medium' },
            { value: 3, text: 'Medium' },
          ]}
        />
        <FormRadio value="Yes" editable={false} data={['Yes', 'No']} />
      </Case>
    </>
  );
}
