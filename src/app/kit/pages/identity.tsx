/*
 * Signs in through Loaded, then shows the identity question in three settings and the category
 * picker in two. Each question button sets the login mode and opens its own modal, and a success
 * raises a shared counter.
 */
import { useState } from 'react';
import { screenProps } from '#/app/services/screenProps';
import { FormElementCategory } from '#/features/home';
import { ValidateUserModal } from '#/features/onboarding';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { Loaded } from '#/ui/Loaded';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Case } from '../Case';
import { signIn } from '../demoLogin';

/**
 * The title is the label, the React key and the value that marks the open modal, so it has to be
 * unique and not empty. With as const the login modes keep their literal types.
 */
const QUESTIONS = [
  { title: 'As it is', loginMode: 'sms', props: {} },
  { title: 'With a reason', loginMode: 'sms', props: { label: 'confirm_show_hidden', autoFocus: false } },
  { title: 'After a social login', loginMode: 'social', props: {} },
] as const;

/** What asks the operator in the name of a user. The PIN of the demo users is 1234. */
export default function Identity() {
  // Cases is given as a function, so its element is made when Loaded calls it.
  return (
    <Loaded once load={signIn}>
      {() => <Cases />}
    </Loaded>
  );
}

function Cases() {
  const { neutral } = usePalette();
  // Holds the title of the open question, or an empty string for none. One value for three modals
  // means that two can't be visible together.
  const [open, setOpen] = useState('');
  const [confirmed, setConfirmed] = useState(0);
  // The picker's onSelect passes several values: this field keeps the fourth, while the one
  // showing groups keeps the second. An empty string makes isValid 'empty'.
  const [category, setCategory] = useState('');
  const [group, setGroup] = useState('');
  return (
    <>
      <Text style={[font(14), { color: neutral.darkGray }]}>Confirmed: {confirmed}</Text>
      {QUESTIONS.map(({ title, loginMode, props }) => (
        <Case key={title} title="Identity question">
          <PrimaryButton
            label={title}
            onPress={() => {
              // The login mode is written before the modal is asked to open, so the question
              // appears with the mode already in place.
              screenProps().setState({ loginMode });
              setOpen(title);
            }}
          />
          <ValidateUserModal
            {...props}
            isVisible={open === title}
            setIsVisible={() => setOpen('')}
            onSuccess={() => setConfirmed(confirmed + 1)}
          />
        </Case>
      ))}
      <Case title="Category picker">
        <FormElementCategory
          required
          label="Category"
          value={category}
          isValid={category ? true : 'empty'}
          onSelect={(_group, _category, _groupText, text) => setCategory(text)}
        />
        <FormElementCategory
          required
          display="groups"
          label="Group"
          value={group}
          isValid={group ? true : 'empty'}
          onSelect={(_group, text) => setGroup(text)}
        />
      </Case>
    </>
  );
}
