import {
  navigate,
  prefixed,
  type RouteName,
  type RouteTo,
  type ScreenNavigation,
} from '#/app/services/navigation';
import type { Routes } from '#/app/services/navigation/tables';

/** Never run: the type check fails when one of the wrong calls passes, or one of the right ones doesn't. */
export function calls(
  navigation: ScreenNavigation<{ shouldVerify?: boolean }>,
  any: RouteName,
  copy: RouteTo<'AnyTransferScreen'>,
) {
  navigate('PersonHistory', { mobilePhone: '600100200', isPresent: true });
  // @ts-expect-error a wrong type
  navigate('PersonHistory', { mobilePhone: 600100200 });
  // @ts-expect-error a misspelt parameter
  navigate('PersonHistory', { mobilePhone: '600100200', recipent: 'Anna' });
  // @ts-expect-error it needs a number
  navigate('PersonHistory');
  // @ts-expect-error it takes nothing
  navigate('MemberMenu', { id: 1 });
  // @ts-expect-error a misspelt route
  navigate('MemberMneu');

  navigate('Home_AccountTopUp', { amount: 5 });
  // @ts-expect-error a mount takes what its first screen takes
  navigate('Home_AccountTopUp', { price: 5 });

  navigate(prefixed('Home_', 'AnyTransfer'), { title: 'Rent' });
  // @ts-expect-error every copy takes the same
  navigate(prefixed('Home_', 'AnyTransfer'), { titel: 'Rent' });
  navigate(copy, { title: 'Rent' });
  // @ts-expect-error one of the two needs a number
  navigate(any === copy ? 'AnyTransfer' : 'PersonHistory', { recipient: 'Anna' });
  navigate(any, { isPresent: true });
  // @ts-expect-error nobody knows whether that route takes it
  navigate(any, { title: 'Rent' });

  navigation.replace('NonMemberTokenStatus', { status: 'blocked' });
  // @ts-expect-error
  navigation.replace('NonMemberTokenStatus', { status: 1 });
  navigation.reset([{ name: 'AllTransfer' }, { name: 'PersonHistory', params: { mobilePhone: '1' } }]);
  // @ts-expect-error
  navigation.reset([{ name: 'AllTransfer' }, { name: 'PersonHistory' }]);
  navigation.setParams({ shouldVerify: false });
  // @ts-expect-error
  navigation.setParams({ shouldVerfy: false });
}

/** A row that is kept in a constant without `as const` forgets its screen, and would take anything. */
type Forgetful = {
  [Name in RouteName]: { screen: string } extends Pick<Routes[Name], 'screen' & keyof Routes[Name]>
    ? 'child' extends keyof Routes[Name]
      ? never
      : Name
    : never;
}[RouteName];

export const forgetful = (name: Forgetful): never => name;
