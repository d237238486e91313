import { Dimensions } from 'react-native';
import { webAddress } from '#/app/services/openAddress';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { WithConfig } from '../../WithConfig';
import { NoAddress } from '../NoAddress';
import { bookingAddress, type ProfiAutoData } from './booking';

/** Taken once: another height is another address, and would empty the form. */
const HEIGHT = Dimensions.get('window').height;

/** The car service's booking page. */
export default function ProfiAutoWebScreen({ ProfiAutoData: customer }: { ProfiAutoData: ProfiAutoData }) {
  return (
    <WithConfig name="profiAutoConfig">
      {({ url_web: page }) =>
        page && webAddress(page) ? (
          <EmbeddedPage address={bookingAddress(page, HEIGHT, customer)} title="ProfiAuto" isFixed />
        ) : (
          <NoAddress />
        )
      }
    </WithConfig>
  );
}
