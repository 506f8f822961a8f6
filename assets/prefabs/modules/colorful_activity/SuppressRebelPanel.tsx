import { Picture } from '@/engine';
import { HostWords } from '@/modules/activity/com/HostWords';
import { FIELD } from '@/modules/colorful_activity/rebelField';
import { SuppressRebelPanel } from '@/modules/colorful_activity/SuppressRebelPanel';
import {
  GoldButton,
  Heading,
  LowerEdge,
  OfferNote,
  OfferTitle,
  Panel,
  Part,
  PictureWhileSeen,
  Rich,
  RoundButton,
  ScrollArea,
  Text,
  Tooltip,
} from '@/theme';
import army from './SuppressRebelArmyItem';
import item from './SuppressRebelItem';

/**
 * Land of the rebels at dusk, with their booty on the left and the leader of the player's troop
 * before it.
 */
export default (
  <node name="SuppressRebelPanel" size="full">
    <SuppressRebelPanel _rebelItem={item} _armyPfb={army} />
    <node size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/rebels/field" />
      <PictureWhileSeen />
    </node>
    <node name="armysNode" x={FIELD.x} y={FIELD.y} scale={FIELD.scale} />
    <node size={[229, 300]} x={-24} y={-154}>
      <Picture sizing="custom" path="ui/scenes/figure/zhangfei" />
    </node>
    <OfferTitle text="#colorful.activity.41#" x={-378} y={232} />
    <Panel name="leftPanel" size={[272, 398]} x={-254} y={-96}>
      <Heading text="#suppress.hint.loot#" width={236} y={170} />
      <ScrollArea name="items" size={[236, 324]} layout="rows" spacing={8} y={-16} />
    </Panel>
    <LowerEdge y={-304} />
    <node name="rightPanel">
      <OfferNote name="time" label="leftTimeLb" sign="限时" x={-213} y={176} />
      <Rich name="priceLb" size={20} align="left" x={-394} y={-332} />
      <RoundButton
        name="infoBtn"
        radius={29}
        icon="help"
        caption="#colorful.help#"
        x={592}
        y={250}
        click="_onClickBtn:infoBtn"
      />
      <GoldButton
        name="killBtn"
        text="#suppress.hint.kill#"
        size={[190, 58]}
        x={524}
        y={-328}
        click="_onClickBtn:killBtn"
      />
    </node>
    <node name="speech" x={140} y={-16} opacity={0}>
      <HostWords topic="rebels" />
      <Part part="ui/kit/speechBubble" size={[236, 92]} />
      <Text name="label" color={0x3a1d10} width={200} lineHeight={27} y={7} />
    </node>
    <Tooltip name="itemInfoPanel" size={[160, 46]} anchor={[0.5, 0]} active={false}>
      <Text name="label" width={140} shrink y={23} />
    </Tooltip>
  </node>
);
