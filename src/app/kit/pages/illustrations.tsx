/*
 * Shows the success animation and then one titled block for each name, taken from the keys of the
 * illustrations map with a logo put in front by hand.
 */
import { SuccessAnimation } from '#/ui/artwork/CheckMark';
import { illustrations } from '#/ui/artwork/illustrations';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { Case } from '../Case';

const names: IconName[] = ['zelvoraLogo', ...(Object.keys(illustrations) as IconName[])];

export default function Illustrations() {
  return (
    <>
      <Case title="SuccessAnimation">
        <SuccessAnimation />
      </Case>
      {names.map((name) => (
        <Case key={name} title={name}>
          <SvgIcon name={name} size="100%" />
        </Case>
      ))}
    </>
  );
}
