/*
 * Demo page for text fields in their usual states: required, wrong, masked, secret, locked and of
 * several lines. Each value lives in the page's state, and the checked fields get their validity
 * worked out anew from it on each drawing.
 */
import { useState } from 'react';
import { FormTextInput, FormTextInputWithAction } from '#/ui/forms/FormTextInput';
import type { FieldValidity } from '#/ui/forms/validity';
import { Case } from '../Case';

/**
 * An empty text gives 'empty' whatever the second argument says, so an untouched field is told
 * apart from a wrong one. For the first name, "" gives 'empty', "A" false and "Anna" true.
 */
const check = (text: string, isRight: boolean): FieldValidity => (text ? isRight : 'empty');

export default function TextFields() {
  const [name, setName] = useState('Anna');
  // Starts out wrong, to show the error text: the pattern wants a dot with something on both sides
  // of it after the @.
  const [mail, setMail] = useState('anna@');
  // This value keeps the dashes of its mask, so a full number is 11 characters long: nine digits
  // and two dashes in 600-100-200.
  const [phone, setPhone] = useState('');
  // Shared by the note and the field of several lines, so typing in one changes both.
  const [note, setNote] = useState('');
  const [secret, setSecret] = useState('1234');
  // The link beside the field fills in 1234 by itself, and no request is sent.
  const [code, setCode] = useState('');
  return (
    <>
      <Case title="FormTextInput">
        <FormTextInput
          label="First name"
          value={name}
          onChangeText={setName}
          isValid={check(name, name.length > 1)}
          required
          showRequired
        />
        <FormTextInput
          label="E-mail address"
          value={mail}
          onChangeText={setMail}
          isValid={check(mail, /^\S+@\S+\.\S+$/.test(mail))}
          error="The e-mail address is incorrect"
          keyboardType="email-address"
          required
        />
        <FormTextInput
          label="Phone number"
          value={phone}
          onChangeText={setPhone}
          isValid={check(phone, phone.length === 11)}
          mask="XXX-XXX-XXX"
          placeholder="600-100-200"
          keyboardType="number-pad"
          required
        />
        <FormTextInput
          label="Note (not required)"
          value={note}
          onChangeText={setNote}
          placeholder="Write something"
        />
        <FormTextInput
          label="PIN"
          value={secret}
          onChangeText={setSecret}
          secureTextEntry
          keyboardType="number-pad"
        />
        <FormTextInput label="Not editable" value="PL" editable={false} />
        <FormTextInput label="Several lines" value={note} onChangeText={setNote} multiline />
      </Case>
      <Case title="FormTextInputWithAction">
        <FormTextInputWithAction
          label="A title that is longer than its line, beside a link"
          value={code}
          onChangeText={setCode}
          onPressLabel="Send an e-mail"
          onPress={() => setCode('1234')}
        />
      </Case>
    </>
  );
}
