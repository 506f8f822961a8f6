/*
 * Lays out the elite screen: a title between two turning buttons, a line of captains with their
 * leader at the right, and along the lower edge the spoils, the large button, the stones and the
 * cards. Children are drawn in order, so the scenery comes first and the dialog with the rules
 * last, above all the rest. Buttons name their handlers as strings, which have to match the
 * methods in code.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { BlockInput, Button, Picture, Sprite } from '@/engine';
import { EliteRivals } from '@/modules/campaign/elite/EliteRivals';
import { EliteView } from '@/modules/campaign/elite/EliteView';
import { Pin } from '@/modules/campaign/Pin';
import { FieldFigure } from '@/modules/campaign/prefight/EnemyPicture';
import { NameDown } from '@/modules/campaign/prefight/NameBoard';
import { Spoils } from '@/modules/campaign/prefight/Spoils';
import { WayToFight } from '@/modules/campaign/prefight/WayToFight';
import {
  DialogFrame,
  Dim,
  GreatDisc,
  INK,
  ItemFrame,
  LowerEdge,
  Note,
  Part,
  Plate,
  RoundButton,
  Text,
  Title,
} from '@/theme';

/**
 * The ids have gaps, so a place in this array is not an id: index 2 holds stone_50.
 */
const STONES = [20, 32, 50, 51, 52, 54].map((id) => `images/material/stone_${id}`);
/**
 * Each index gives a captain both name and place. From (-570, -160) every step adds 95 to x and 12
 * to y, so captain_6 stands at (0, -88) and the line climbs towards the leader.
 */
const CAPTAINS = [0, 1, 2, 3, 4, 5, 6];
/**
 * The rules stand 56 apart, room for two lines of 28, from y 90 down to -78. A fifth would stand
 * at -134, just 31 above the lower edge of the dialog, which would then need more height.
 */
const RULES = [
  '精英副本按主城等级逐一开放，各副本共用每日的挑战次数。',
  '敌将须依次击破；击破全部敌将之后，即可一键扫荡。',
  '每次取胜都会得到强化士兵所需的精晶。',
  '精英卡以黄金购买，一张抵一次扫荡，不占挑战次数。',
];

/** Leads to a neighbouring chapter. */
const Turn = ({ name, side, click }: { name: string; side: -1 | 1; click: string }) => (
  <RoundButton name={name} radius={26} x={side * 210} y={256} click={click}>
    <Part part="ui/kit/arrow" size={[22, 30]} scale={[side, 1]} x={side * 2} />
  </RoundButton>
);

/**
 * attack_btn and mop_out_btn are discs of one kind without positions of their own, so they share
 * one place and must not be active together; mop_out_btn starts inactive. The dulled disc with 休整
 * is drawn before both and remains when neither shows. The sprites of bg and stone have no picture
 * until code sets one. The stone is a sibling of its cell, not a child, so moving one means moving
 * the other.
 */
export default (
  <node name="elite_view" size="full">
    <EliteView _stoneSpAry={STONES} />
    <BlockInput />
    <node name="bg" size={[1600, 900]}>
      <Sprite sizing="custom" />
    </node>
    <node name="rivals">
      <EliteRivals />
      <node size={[480, 480]} x={356} y={40}>
        <Picture sizing="custom" path="ui/scenes/prefight/sun" />
      </node>
      <FieldFigure name="leader" x={346} y={-34} scale={[-1.56, 1.56]} />
      <node name="captains">
        {CAPTAINS.map((index) => (
          <node name={`captain_${index}`} x={-570 + index * 95} y={-160 + index * 12}>
            <Pin name="pin" size={84} />
            <Plate size={[94, 28]} y={-58} />
            <Text name="name" size={18} width={84} shrink y={-58} />
          </node>
        ))}
      </node>
      <NameDown name="leader_name" x={576} y={250} />
    </node>

    <Part part="ui/kit/titlePlaque" size={[330, 62]} y={256} />
    <Title name="title" size={36} width={260} y={257} />
    <Turn name="pre_btn" side={-1} click="_onPre" />
    <Turn name="next_btn" side={1} click="_onNext" />
    <RoundButton
      name="desc_btn"
      radius={26}
      icon="卷轴"
      caption="说明"
      x={-592}
      y={250}
      click="_onDesc"
    />

    <LowerEdge radius={98} />
    <node name="spoils">
      <Spoils from={1} />
    </node>
    <Part part="ui/kit/roundLarge" size={[168, 168]} y={-256} color={0x8a7a6c}>
      <Title text="休整" size={48} />
    </Part>
    <GreatDisc name="attack_btn" text="挑战" sign="征战" click="_onAttack" />
    <GreatDisc name="mop_out_btn" text="扫荡" sign="快进" click="_onMopOut" active={false} />
    <Part part="ui/kit/levelPlate" size={[150, 30]} y={-342} />
    <Text name="left_count_txt" size={18} y={-342} />
    <ItemFrame name="stone_cell" size={64} quality={2} x={196} y={-316}>
      <Button click="_onStone" />
    </ItemFrame>
    <node name="stone" size={[56, 56]} x={196} y={-316}>
      <Sprite sizing="custom" />
    </node>
    <Text name="stone_count" size={22} color={INK.gold} align="left" x={236} y={-316} />
    <WayToFight
      name="card_btn"
      text="精英卡"
      picture="images/common/icon/res_75"
      click="_onCard"
      x={420}
    />
    <Note name="card_count" align="left" x={476} y={-316} />

    <node name="head_ui" size="full">
      <CommonHead title="精英" />
    </node>
    <node name="desc_node" size="full" active={false}>
      <Dim />
      <DialogFrame size={[640, 330]} title="精英副本" close="close_btn" onClose="_onDescClose">
        {RULES.map((rule, index) => (
          <Text text={rule} align="left" width={560} lineHeight={28} x={-280} y={90 - index * 56} />
        ))}
      </DialogFrame>
    </node>
  </node>
);
