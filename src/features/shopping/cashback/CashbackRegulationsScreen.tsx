import { useNavigation } from '#/app/services/navigation';
import { CashbackTerms } from './CashbackTerms';

/** The terms, for who wants to read them again. */
export default function CashbackRegulationsScreen() {
  const { navigate } = useNavigation();
  return <CashbackTerms onNext={() => navigate('AllCashback')} />;
}
