/*
 * Draws QR codes and barcodes from fixed strings, with no state. The samples vary the size, the
 * length and the characters, and the last barcode holds letters outside ASCII.
 */
import { Barcode } from '#/ui/codes/Barcode';
import { QrCode } from '#/ui/codes/QrCode';
import { Case } from '../Case';

export default function Codes() {
  return (
    <>
      <Case title="QrCode">
        <QrCode value="https://example.org/napiwek?kod=7K2M9Q" />
      </Case>
      <Case title="QrCode, small">
        <QrCode value="BON-2041-7788" size={100} />
      </Case>
      <Case title="Barcode">
        <Barcode value="5901234123457" />
      </Case>
      <Case title="Barcode, longer than its room">
        <Barcode value="Gift-Card-ABCD-EFGH-20417788" height={60} />
      </Case>
      <Case title="Barcode that can't be drawn">
        <Barcode value="Żółw" />
      </Case>
    </>
  );
}
