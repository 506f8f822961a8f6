/*
 * Sets two fighters' cards side by side over a dimmed screen, with countdown, status and score
 * between them. FightPairUI receives the card prefab, and the empty left and right nodes mark the
 * two centres. With cards 496 wide, centres at 304 and 976 leave a gap from 552 to 728, and mid_bg
 * sits in its middle at 640.
 */
import { onScreen } from '@/core/common/onScreen';
import { RichText, Sprite } from '@/engine';
import { FightPairUI } from '@/modules/competition/FightPairUI';
import { Dim, GreenButton, INK, Plate, Title, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './fight_pair_item';

/**
 * Flag with an empty sprite, on a fixed height so that both stay level. Its x is 30 units in from
 * a card's right edge: 522 for 552, 1194 for 1224.
 */
const Flag = ({ name, x }: { name: string; x: number }) => (
  <node name={name} size={[48, 64]} {...onScreen(x, 196)}>
    <Sprite sizing="custom" />
  </node>
);

export default (
  <node name="fight_pair_ui" size="full">
    <FightPairUI _itemPfb={item} />
    <Dim />
    <node name="left" {...onScreen(304, 388)} />
    <node name="right" {...onScreen(976, 388)} />
    <Flag name="left_flag" x={522} />
    <Flag name="right_flag" x={1194} />
    <node name="mid_bg" {...onScreen(640, 388)}>
      <Pic path="ui/scenes/competition/final" size={[130, 130]} y={128} />
      <Plate size={[118, 32]} y={46} />
      <Value name="cooldown" text="00:00" size={22} y={46} />
      <node name="status_bg">
        <Title name="label" size={30} width={160} y={4} />
        <node name="rob" color={INK.cream} y={-112}>
          <RichText fontSize={20} lineHeight={26} align="center" maxWidth={150} />
        </node>
        <node name="score" y={-52}>
          <Title name="win" text="0" size={46} x={-34} />
          <Title name="maohao" text=":" size={40} />
          <Title name="lose" text="0" size={46} x={34} />
        </node>
      </node>
      <GreenButton name="close" text="#4831#" size={[140, 54]} click="onClose" y={-174} />
    </node>
  </node>
);
