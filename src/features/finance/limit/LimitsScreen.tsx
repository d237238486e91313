/*
 * Fetches the limit with `loadLimit` and spreads the one answer over two tabs, the limit with its
 * purchases and the repayment schedule. Without a limit, a status page takes the place of both.
 */
import { back } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { Loaded } from '#/ui/Loaded';
import { Tabs } from '#/ui/tabs/Tabs';
import { LoanStatusDisplay } from '../loans/LoanStatusDisplay';
import { LimitOverviewTab } from './LimitOverviewTab';
import { LimitScheduleTab } from './LimitScheduleTab';
import { type LimitInfo, loadLimit } from './requests';

/** The credit limit: what is left of it, what was bought, and what is to be repaid. */
export default function LimitsScreen() {
  return (
    <Loaded load={loadLimit} mustBeNew mayBeOffline>
      {(info) => <Limits {...info} />}
    </Loaded>
  );
}

function Limits({ limit, purchases, schedule }: LimitInfo) {
  const t = useText();
  // This return has to stand before the tabs, which then get a `limit` that is not null. `useText`
  // stays above it, because hooks must run in the same order on each render.
  if (!limit) return <LoanStatusDisplay type="noLimitOffer" onPress={back} />;
  return (
    <Tabs
      swipeEnabled
      pages={[
        { name: 'Limits', label: 'Limit', content: <LimitOverviewTab limit={limit} purchases={purchases} /> },
        {
          name: 'Schedule',
          label: t('schedule'),
          content: <LimitScheduleTab limit={limit} schedule={schedule} />,
        },
      ]}
    />
  );
}
