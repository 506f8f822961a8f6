import { Button, RichText } from '@/engine';
import { INK, Part, Plate, Text } from '@/theme';
import type { Place } from '@/theme/place';
import { Pin } from '../Pin';
import { ChallengeGeneralItem } from './ChallengeGeneralItem';

/** Enemy of an achievement, before the landscape of his chapter. */
export const ChallengeCell = (place: Place) => (
  <node size={[118, 190]} {...place}>
    <ChallengeGeneralItem />
    <Pin name="pin" size={100} y={30} />
    <Part part="ui/kit/levelPlate" size={[64, 28]} x={22} y={78} />
    <Text name="integral_txt" size={20} x={22} y={78} />
    <Plate size={[118, 66]} y={-58} />
    <Text name="name_txt" size={20} width={110} shrink y={-43} />
    <node name="progress_txt" y={-71} color={INK.sand}>
      <RichText fontSize={20} />
    </node>
    <Button />
  </node>
);
