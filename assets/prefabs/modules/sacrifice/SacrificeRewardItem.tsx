import { Button, Sprite } from '@/engine';
import { SacrificeRewardItem } from '@/modules/sacrifice/SacrificeRewardItem';
import { Plate, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

/** Gift on the altar's table, with the amount of one portion. */
export default (
  <node name="SacrificeRewardItem" size={[125, 180]}>
    <SacrificeRewardItem />
    <Pic path="ui/scenes/sacrifice/dish" size={[110, 60]} y={-18} />
    <node name="icon" size={[88, 88]} y={36}>
      <Sprite sizing="custom" />
    </node>
    <Plate size={[96, 30]} y={-72} />
    <Value name="value" size={20} width={86} shrink y={-72} />
    <Button click="_onClickItem" />
  </node>
);
