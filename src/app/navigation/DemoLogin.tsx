/*
 * Offers one button for each demo account and turns a press into a full login: request, stored
 * login mode, session, then the member home. All buttons share one busy flag, so no second login
 * starts while the first is under way.
 */
import { useState } from 'react';
import { APINames, DataSource, serviceHeaders } from '#/app/services/dataSource';
import { navigate } from '#/app/services/navigation';
import { takeLoginMode } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { walletStorage } from '#/app/services/storage';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';

/**
 * The name is also the React key of its button, so it must be unique.
 */
const ACCOUNTS = [
  { name: 'Anna', mobilePhone: '48600100200' },
  { name: 'Piotr', mobilePhone: '48600100300' },
];

/** Logs a demo user in without a PIN, until the sign-in is built. */
export function DemoLogin() {
  const t = useText();
  const [isBusy, setIsBusy] = useState(false);

  const login = (mobilePhone: string) =>
    DataSource.use(APINames.LARAVEL_WALLET).post(
      '/users/demo-login',
      { body: { mobilePhone }, headers: serviceHeaders(), fromPress: true },
      {
        beforeSend: () => setIsBusy(true),
        onStatus200: async ({ data: { data } }) => {
          // The order matters: both values are stored before takeLoginMode runs, and the session
          // is complete before navigate, as MemberHome doesn't open without one.
          await walletStorage.setItem('loginMode', 'sms');
          await walletStorage.setItem('areaCode', '48');
          await takeLoginMode();
          session.setUuid(data.uuid);
          session.setToken(data.token);
          session.login();
          navigate('MemberHome');
        },
        // Stands apart from the success handler, so that the buttons come back after a failed
        // request too.
        onEnd: () => setIsBusy(false),
      },
    );

  return ACCOUNTS.map(({ name, mobilePhone }) => (
    <PrimaryButton
      key={name}
      label={`${t('more__demo_account')}: ${name}`}
      disabled={isBusy}
      indicator
      onPress={() => login(mobilePhone)}
    />
  ));
}
