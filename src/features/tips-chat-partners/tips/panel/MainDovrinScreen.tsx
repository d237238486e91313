import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { settingsStorage } from '#/app/services/storage';
import { useOpening } from '#/app/services/useOpening';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { LoadFailure } from '#/ui/LoadFailure';
import { fetchCodes } from '../requests';
import { refreshed, type Wish } from '../rules';
import { CompanyChips } from './CompanyChips';
import { CompanyCodesPanel } from './CompanyCodesPanel';
import { useCompanies } from './useCompanies';

type Props = Wish & { refresh?: number };

const VISITED = 'DOVRIN_COUNTER';

export default function MainDovrinScreen({ refresh }: Props) {
  const t = useText();
  const navigation = useNavigation<Props>();
  const { companies, selectedId, select } = useCompanies(refresh);
  const [showTutorial, setShowTutorial] = useState(false);
  const loadCodes = useCallback(
    async () => (selectedId === undefined ? [] : fetchCodes(selectedId)),
    [selectedId],
  );
  const reload = () => navigation.setParams(refreshed());

  useGlobalData({
    campaignData: useFeatureCampaign({
      type: campaignTypes.TWIRLO,
      promotion: campaignTypes.TWIRLO_PROMOTION,
      navigateTo: 'TwirloCampaign',
    }),
  });
  useOpening(() => {
    void settingsStorage.read(VISITED).then((wasHere) => {
      if (wasHere) return;
      setShowTutorial(true);
      void settingsStorage.keep(VISITED, 'true');
    });
  });
  useFocus(() => {
    if (companies === 'noPartner') navigation.navigate('DovrinPermission');
  }, [companies]);

  if (companies === 'loading' || companies === 'noPartner') return <ListIndicator />;
  if (companies === 'failed') return <LoadFailure text={t('something_was_wrong')} onRetry={reload} />;

  const company = companies.find(({ id }) => id === selectedId);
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

  return (
    <View style={styles.page}>
      <CompanyChips companies={companies} selected={company} onSelect={select} />
      <Loaded load={loadCodes} waiting={<ListIndicator />} failureText={t('something_was_wrong')}>
        {(codes) => (
          <CompanyCodesPanel
            key={company.id}
            company={company}
            loadedCodes={codes}
            showTutorial={showTutorial}
            onTutorialEnd={() => setShowTutorial(false)}
            onReset={reload}
          />
        )}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, empty: { padding: 20 } });
