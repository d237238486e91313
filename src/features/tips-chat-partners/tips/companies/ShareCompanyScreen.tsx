/*
 * Shares a company with another person by phone number and lists those who have access. Sharing
 * takes two steps: a code is sent by SMS to the number, then number and code go together to
 * addApiCompanyUser. Withdrawing access starts from a row of the list and passes through a
 * confirmation. Both flows use the same phone field.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readTime, writePicked } from '#/app/services/dates';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { digitsOf, layOut, withoutAreaCode } from '#/ui/forms/mask';
import { SaveButton } from '#/ui/forms/SaveButton';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import {
  addApiCompanyUser,
  delApiCompanyUser,
  getApiCompanyUsers,
  sayWhyNotShared,
  sendApiCompanyUserSMS,
  type TipsCompanyUser,
} from '../requests';
import { isOwner } from '../rules';
import { SwipeCard } from '../SwipeCard';

/**
 * Also sets the length of a full number: nine digits and two dashes make 11 characters.
 */
const MASK = 'XXX-XXX-XXX';
const CODE_LENGTH = 4;
const WHAT_IS_SHARED =
  'Udostępniając dane firmy zezwalasz na :\n- podgląd salda Twirlo\n- zarządzanie kodami QR';

export default function ShareCompanyScreen({ companyId }: { companyId: number }) {
  const t = useText();
  const { neutral } = usePalette();
  // Keeps its identity while companyId is the same, so typing in the fields doesn't give Loaded a
  // new function.
  const loadUsers = useCallback(() => getApiCompanyUsers(companyId), [companyId]);
  // Holds the number in the form of the mask, dashes included, and goes like that to both the SMS
  // and the sharing request.
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  // Brings up the code field and the share button, which stay hidden until a code has been sent.
  const [isCodeSent, setIsCodeSent] = useState(false);
  const [isSending, send] = useWork();
  // Kept apart from isAsking and not cleared on closing, so the sheet doesn't lose its text while
  // it goes away.
  const [toWithdraw, setToWithdraw] = useState<TipsCompanyUser>();
  const [isAsking, setIsAsking] = useState(false);
  // Compares only the length and leaves the characters to the field's mask. An empty field is
  // passed on as 'empty' instead of false, so it differs from a wrong number.
  const isPhoneValid = phone.length === MASK.length;
  const isCodeValid = code.length === CODE_LENGTH;

  const invite = async () => {
    // A refused request ends here, so the code field doesn't appear for a code that was never
    // sent.
    if (!(await sendApiCompanyUserSMS(companyId, phone))) return;
    setIsCodeSent(true);
    return 'done';
  };
  // Runs after a successful share and returns the form to its first step, ready for another
  // number.
  const startAnew = () => {
    setPhone('');
    setCode('');
    setIsCodeSent(false);
  };
  const askToWithdraw = (user: TipsCompanyUser) => {
    // Shows the chosen user's number in the field, without the 48 and laid out by the mask. The
    // request itself uses the stored number.
    setPhone(layOut(withoutAreaCode(digitsOf(user.phone_number), MASK, '48'), MASK));
    setToWithdraw(user);
    setIsAsking(true);
  };
  // Empties the field only when the removal worked. After a refusal or a cancelled question the
  // number stays there.
  const withdraw = async () => {
    // Never the field's text: its mask has no room for a country code.
    if (toWithdraw && (await delApiCompanyUser(companyId, toWithdraw.phone_number))) setPhone('');
  };

  // The list is keyed by phone number, so a number may appear once per company. The owner's row
  // gets no onRemove, which makes SwipeCard draw it as a plain card.
  return (
    <FormPage contentContainerStyle={{ paddingTop: 15 }}>
      <FormTextInput
        required
        label={t('get_company_user_share_number')}
        placeholder={t('phone_number')}
        keyboardType="numeric"
        mask={MASK}
        value={phone}
        isValid={phone ? isPhoneValid : 'empty'}
        error={t('phone_number_is_incorrect')}
        onChangeText={setPhone}
      />
      <Text style={[font(13), { color: neutral.darkGray }]}>{WHAT_IS_SHARED}</Text>
      <ButtonNext
        inverted
        label={t('send_sms_code')}
        disabled={!isPhoneValid}
        isLoading={isSending}
        onPress={() => send(invite)}
      />
      {isCodeSent && (
        <>
          <FormTextInput
            required
            label={t('get_user_sms_code')}
            placeholder={t('sms_code')}
            keyboardType="numeric"
            maxLength={CODE_LENGTH}
            value={code}
            isValid={code ? isCodeValid : 'empty'}
            onChangeText={setCode}
          />
          <SaveButton
            label={t('share')}
            disabled={!isCodeValid || !isPhoneValid}
            save={(form) => addApiCompanyUser(form, companyId, phone, code)}
            success={{ label: t('company_has_been_made_available') }}
            onSaved={startAnew}
            onRefused={sayWhyNotShared}
          />
        </>
      )}

      <Text role="heading" aria-level={2} style={[styles.heading, { color: neutral.black }]}>
        {t('company_users_list_access')}
      </Text>
      <Loaded load={loadUsers} waiting={<ListIndicator />}>
        {(users) =>
          users.length ? (
            users.map((user) => (
              <SwipeCard
                key={user.phone_number}
                onRemove={isOwner(user) ? undefined : () => askToWithdraw(user)}
              >
                <CompanyUserRow user={user} />
              </SwipeCard>
            ))
          ) : (
            <ListIndicator show={false} text={t('no_data')} />
          )
        }
      </Loaded>
      <ConfirmModal
        isVisible={isAsking}
        setIsVisible={setIsAsking}
        iconName="questionMark"
        label={t('are_you_sure')}
        content={toWithdraw && `${t('delete')}: ${toWithdraw.phone_number}`}
        onConfirmLabel={t('yes')}
        onConfirm={withdraw}
      />
    </FormPage>
  );
}

/**
 * The ellipsis hints at the actions behind the row, so the owner's row, which has none, goes
 * without it.
 */
function CompanyUserRow({ user }: { user: TipsCompanyUser }) {
  const { neutral } = usePalette();
  const color = neutral.darkGray;
  // An empty result leaves the line with the date out.
  const since = readTime(user.created_at);
  return (
    <>
      <View style={styles.texts}>
        <Text style={[font(14, 'medium'), { color }]}>{user.phone_number}</Text>
        <Text style={[font(12), { color }]}>{isOwner(user) ? 'Właściciel' : 'Użytkownik'}</Text>
        {since && <Text style={[font(12), { color }]}>{writePicked(since, 'YYYY-MM-DD HH:mm')}</Text>}
      </View>
      {!isOwner(user) && <Glyph name="ellipsis1" />}
    </>
  );
}

/**
 * The texts take all the free width, which pushes the ellipsis to the end of the row.
 */
const styles = StyleSheet.create({
  heading: { ...font(14, 'medium'), marginTop: 15, marginBottom: 8 },
  texts: { flex: 1 },
});
