/*
 * Loads the partner's companies and shows one of three things: the way to registration for someone
 * who is no partner, an offer to add a company when the list is empty, or chips above the panel of
 * one company. The selection lives in the route's parameters, not in state. The chips, a finished
 * reset and a new company all write `companyId` there, and `Companies` works out from it which
 * company to show.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { companiesLoader, fetchCodes, type TipsCompany } from '../requests';
import { CompanyChips } from './CompanyChips';
import { CompanyCodesPanel } from './CompanyCodesPanel';

interface Props {
  /** The company that is shown, or else the first. */
  companyId?: number;
  /** Shows the last company of the list that comes next. */
  newCompany?: boolean;
}

export default function MainDovrinScreen({ companyId }: Props) {
  const t = useText();
  // Passed as an initialiser, so React calls `companiesLoader` and keeps the function it returns.
  // That function remembers the granted access; a new one on each render would forget it.
  const [load] = useState(companiesLoader);
  useGlobalData({
    campaignData: useFeatureCampaign({
      type: campaignTypes.TWIRLO,
      promotion: campaignTypes.TWIRLO_PROMOTION,
      navigateTo: 'TwirloCampaign',
    }),
  });
  return (
    <Loaded load={load} waiting={<ListIndicator />} failureText={t('something_was_wrong')}>
      {(companies) =>
        companies === 'noPartner' ? (
          <WayToRegistration />
        ) : (
          <Companies companies={companies} companyId={companyId} />
        )
      }
    </Loaded>
  );
}

function WayToRegistration() {
  const { navigate } = useNavigation();
  // Not out of where the user has gone meanwhile.
  useFocus(() => navigate('DovrinPermission'));
  return <ListIndicator />;
}

function Companies({ companies, companyId }: { companies: TipsCompany[]; companyId?: number }) {
  const t = useText();
  const navigation = useNavigation<Props>();
  // Clears `newCompany` along with setting the id. Left in place, it would let the effect below
  // override a later choice with the last company.
  const select = useCallback(
    (id?: number) => navigation.setParams({ companyId: id, newCompany: undefined }),
    [navigation],
  );
  // With ids 4 and 9 and `newCompany` set, this selects 9. An empty list gives undefined, which
  // just clears both parameters.
  useEffect(() => {
    if (navigation.state.params.newCompany) select(companies.at(-1)?.id);
  }, [companies, navigation, select]);

  // An id that is missing or no longer in the list falls back to the first company; an empty list
  // leaves undefined.
  const company = companies.find(({ id }) => id === companyId) ?? companies.at(0);
  const shownId = company?.id;
  // Depends on the id, not the company object, so a reloaded list with the same company keeps the
  // same loader. The undefined case is handled here because hooks must run before the early return
  // below.
  const loadCodes = useCallback(async () => (shownId === undefined ? [] : fetchCodes(shownId)), [shownId]);
  if (!company)
    return (
      <View style={styles.empty}>
        <ListIndicator show={false} text={t('you_dont_have_companies')} />
        <ButtonNext
          inverted
          label={t('add_new_company')}
          onPress={() => navigation.navigate('AddNewCompany')}
        />
      </View>
    );
  // The `key` gives another company a fresh panel, so removed ids and open dialogs don't carry
  // over.
  return (
    <View style={styles.page}>
      <CompanyChips companies={companies} selected={company} onSelect={select} />
      <Loaded load={loadCodes} waiting={<ListIndicator />} failureText={t('something_was_wrong')}>
        {(codes) => (
          <CompanyCodesPanel
            key={company.id}
            company={company}
            loadedCodes={codes}
            onReset={() => select(undefined)}
          />
        )}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, empty: { padding: 20 } });
