/*
 * Lays out the battle screen of two corps: the land at the back, empty nodes for fighters and
 * their names, then the duel overlay, the status bars and the round action buttons. The nodes
 * battle_group and names have the same offset of -18, so a position means the same place in both.
 * The challenge prefab follows them and precedes the plates, so it covers the fighters but not the
 * status display. The result banner comes last and starts inactive; its button calls the same
 * onLeave as the close button.
 */
import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput } from '@/engine';
import { CorpBattleView } from '@/modules/crops/battle/CorpBattleView';
import { INSPIRATIONS } from '@/rules/corpsBattle';
import { GoldButton, INK, Part, Plate, RoundButton, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import challenge from './corp_challenge_ui';
import army from './team_idle';

/**
 * Plates and the texts on them are separate nodes with their own screen positions, so moving a
 * plate means moving its text as well. The corps names sit 18 units off the centre of their plates
 * to leave room for the attack and defend titles.
 */
const SCENE = 'ui/scenes/corps_battle/';
/**
 * The order matters: the index becomes both the node name and the place in the row. The dragon is
 * buff_0 at x 940, the turtle buff_3 at 940 + 3 * 42 = 1066.
 */
const BANNERS = ['dragon', 'tiger', 'bird', 'turtle'];
/**
 * Unfinished path that ends in an underscore; the resource number completes it, so kind 2 loads
 * images/common/icon/res_2.
 */
const RESOURCES = 'images/common/icon/res_';

/**
 * What a price tag on a round button needs.
 */
interface PriceProps {
  /**
   * Resource number that picks the icon; it has to match an existing res_ picture.
   */
  kind: number;
  value: number;
  /**
   * Height above the centre of the button, chosen by its radius: 36 for radius 30 and 62 for
   * radius 58, so the tag straddles the upper rim.
   */
  y: number;
}

/**
 * The amounts come from INSPIRATIONS, so the tags follow the rule table instead of repeating its
 * numbers. They turn into text when the tree is built, so a later change to the table does not
 * reach a finished label.
 */
const Price = ({ kind, value, y }: PriceProps) => (
  <Plate size={[80, 26]} y={y}>
    <Pic path={`${RESOURCES}${kind}`} size={[24, 24]} x={-24} />
    <Text text={`${value}`} size={18} color={INK.gold} x={10} />
  </Plate>
);

/** Battle of two corps, one lane of fighters on each side. */
export default (
  <node name="corp_battle_view" size="full">
    <CorpBattleView _armyPrefab={army} />
    <BlockInput />
    <Pic path={`${SCENE}land`} size={[1600, 900]} />
    <Part part="ui/kit/shade" size={[1600, 110]} y={305}>
      <Align top={0} />
    </Part>
    <node name="battle_group" y={-18} />
    <node name="names" y={-18} />
    {challenge}
    <Plate size={[276, 42]} {...onScreen(398, 38)} />
    <Plate size={[276, 42]} {...onScreen(878, 38)} />
    <Plate size={[152, 34]} {...onScreen(176, 38)}>
      <Pic path={`${SCENE}sign/time`} size={[24, 24]} x={-56} />
    </Plate>
    <Part part="ui/kit/titlePlaque" size={[230, 62]} {...onScreen(640, 40)} />
    <Part part="ui/kit/menuBoard" size={[780, 84]} {...onScreen(1170, 678)} />
    <Plate size={[136, 28]} {...onScreen(76, 582)} />
    <Pic path={`${SCENE}sign/attack`} size={[28, 28]} {...onScreen(828, 680)} />
    <Pic path={`${SCENE}sign/defence`} size={[28, 28]} {...onScreen(880, 680)} />
    <node name="buffers">
      {BANNERS.map((name, slot) => (
        <Pic
          name={`buff_${slot}`}
          path={`${SCENE}sign/${name}`}
          size={[38, 38]}
          {...onScreen(940 + slot * 42, 680)}
        />
      ))}
    </node>
    <node name="labels">
      <Title name="place" size={36} width={160} {...onScreen(640, 39)} />
      <Text name="remain_time" size={20} {...onScreen(186, 38)} />
      <Text name="attack_name" size={21} width={200} shrink {...onScreen(380, 38)} />
      <Title text="#corp.battle.attack#" size={30} {...onScreen(508, 37)} />
      <Title text="#corp.battle.defend#" size={30} {...onScreen(768, 37)} />
      <Text name="defense_name" size={21} width={200} shrink {...onScreen(896, 38)} />
      <Text name="soldiers" size={18} width={124} shrink {...onScreen(76, 582)} />
      <Text name="atk_buff" size={24} color={0xff9a6a} {...onScreen(852, 680)} />
      <Text name="def_buff" size={24} color={0x8fdcec} {...onScreen(904, 680)} />
    </node>
    <RoundButton
      name="close"
      colour="dark"
      radius={27}
      icon="exit"
      caption="#corp.battle.leave#"
      click="onLeave"
      {...onScreen(1240, 40)}
    />
    <RoundButton
      name="draft"
      colour="bronze"
      icon="征兵"
      caption="#corp.battle.draft#"
      click="onDraft"
      {...onScreen(76, 512)}
    />
    <RoundButton
      name="chat"
      colour="blue"
      icon="chat"
      caption="#corp.battle.chat#"
      click="onChat"
      {...onScreen(76, 646)}
    />
    <RoundButton
      name="gold"
      colour="green"
      radius={30}
      icon="gift"
      caption="#corp.battle.reward#"
      click="onGold"
      {...onScreen(1112, 656)}
    >
      <Price kind={2} value={INSPIRATIONS.gold} y={36} />
    </RoundButton>
    <RoundButton
      name="normal"
      radius={58}
      icon="鼓舞"
      caption="#corp.battle.inspire#"
      label="cool_down"
      click="onGeste"
      {...onScreen(1206, 646)}
    >
      <Price kind={3} value={INSPIRATIONS.geste} y={62} />
    </RoundButton>
    <node name="result_ui" size={[760, 150]} active={false} y={40}>
      <Part part="ui/kit/toastBand" size={[760, 150]} />
      <Title name="label" size={44} width={680} y={22} />
      <GoldButton text="#corp.battle.leave#" size={[180, 56]} click="onLeave" y={-42} />
    </node>
  </node>
);
