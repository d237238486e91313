/*
 * Loads a company by its uuid, then lists its offers under its card.
 */
import { useCallback } from 'react';
import { Loaded } from '#/ui/Loaded';
import { fetchCompany } from '../requests';
import { OfferList } from './OfferList';
import { VoucherCompanyCard } from './VoucherCompanyCard';

/** Who issues a voucher, and what else they offer. */
export default function CompanyTalvekScreen({ uuid }: { uuid: string }) {
  // Keeps load the same function between renders, so only another uuid gives Loaded a new one.
  return (
    <Loaded load={useCallback(() => fetchCompany(uuid), [uuid])}>
      {(company) => (
        <OfferList search={{ clientShopUuid: uuid }} header={<VoucherCompanyCard data={company} />} />
      )}
    </Loaded>
  );
}
