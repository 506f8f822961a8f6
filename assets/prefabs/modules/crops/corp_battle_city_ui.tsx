import { onScreen } from '@/core/common/onScreen';
import { BlockInput } from '@/engine';
import { CorpBattleCityView } from '@/modules/crops/battle/CorpBattleCityView';
import { Appear, HeadBar, Quiet, RoundButton, ScrollArea, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './corp_city_item_ui';

/** Positions of the hills behind the wall, which carry the distant beacons. */
const HILLS = [
  [108, 183],
  [397, 236],
  [640, 287],
  [838, 181],
  [1218, 232],
] as const;

/** List of the corps' battles: one beacon each, burning once the battle has begun. */
export default (
  <node name="corp_battle_city_ui" size="full">
    <CorpBattleCityView _item={item} />
    <BlockInput />
    <Pic path="ui/scenes/beacons/ridges" size={[1600, 900]} />
    <node name="hills">
      {HILLS.map(([x, y], index) => (
        <node {...onScreen(x, y + 6)}>
          <Appear after={0.5 + index / 4} />
          <Pic path="ui/scenes/beacons/spark" size={[60, 80]} anchor={[0.5, 0]}>
            <Wave of="scaleY" by={0.05} every={0.6} />
          </Pic>
        </node>
      ))}
    </node>
    {[40, 340, 640, 940, 1240].map((x) => (
      <Pic path="ui/scenes/beacons/watch" size={[80, 72]} {...onScreen(x, 518)} />
    ))}
    <ScrollArea name="list" horizontal size={[1160, 640]} spacing={40} {...onScreen(640, 390)} />
    <Quiet name="nothing" text="#corp.battle.none#" />
    <RoundButton
      name="sign"
      colour="green"
      icon="bi"
      caption="#corp.battle.muster#"
      click="onSign"
      {...onScreen(1236, 104)}
    />
    <HeadBar title="#corp.battle.title#" onClose="disposeSelf" />
  </node>
);
