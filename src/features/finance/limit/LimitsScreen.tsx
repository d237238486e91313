import { back } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { useLoaded } from '#/ui/Loaded';
import { LoadFailure } from '#/ui/LoadFailure';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { Tabs } from '#/ui/tabs/Tabs';
import { LoanStatusDisplay } from '../loans/LoanStatusDisplay';
import { LimitOverviewTab } from './LimitOverviewTab';
import { LimitScheduleTab } from './LimitScheduleTab';
import { loadLimit } from './requests';

/** The credit limit: what is left of it, what was bought, and what is to be repaid. */
export default function LimitsScreen() {
  const t = useText();
  const { data, isFailed, reload } = useLoaded(loadLimit, { changedBy: 'others' });
  if (!data) return isFailed ? <LoadFailure mayBeOffline onRetry={reload} /> : <LoadingOverlay />;
  const { limit, purchases, schedule } = data;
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
