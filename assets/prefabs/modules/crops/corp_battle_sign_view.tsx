/*
 * Lays out the screen where members sign up for a corps battle: a city list at the top, the roster
 * in the middle, and on the right a panel with one member's portrait and facts. CorpBattleSignView
 * receives the entry prefabs as properties, while buttons carry their handlers as strings, so a
 * renamed handler has to be renamed here too. Join and quit share one spot, with quit inactive at
 * first, so the two have to be switched together. Children are drawn in order, which is why the
 * limit prefab comes last and lies over the rest.
 */
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, BRUSH_FONT, Button, Label, Layout, ToggleGroup } from '@/engine';
import { CorpBattleSignView } from '@/modules/crops/battle/CorpBattleSignView';
import { MemberFacts } from '@/modules/crops/battle/MemberFacts';
import {
  GoldButton,
  GreenButton,
  HeadBar,
  INK,
  Note,
  ON_PAPER,
  Part,
  Plate,
  ScrollArea,
  Stripe,
  Text,
  Title,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import city from './attack_city_name_ui';
import member from './corp_battle_member_ui';
import peg from './corp_battle_peg_ui';
import limit from './corp_battle_setting_limit_ui';
import time from './corp_battle_time_ui';

/**
 * The trailing slash lets a file name follow directly. The empty portrait picture spells the same
 * folder out in full, so a move of the folder touches both places.
 */
const SCENE = 'ui/scenes/corps_muster/';
/**
 * Row numbers of the member facts. A number serves as node name, caption key and lookup path at
 * once: row 3 is node "3" with the caption #dialog.ci.mem3# and the path "3/value". A new row
 * therefore needs a caption text, and the order here is also the order of the paths in _values.
 */
const FACTS = [0, 1, 2, 3, 4, 5, 6];
/**
 * Width shared by the portrait and the row stripes. Captions start 10 units inside its left edge,
 * at 10 - 352 / 2 = -166, and values are placed at the mirrored 166.
 */
const WIDTH = 352;
/**
 * Distance between fact rows; stripes are one unit lower, which leaves a thin gap. Row 6 lies at
 * 34 - 6 * 35 = -176 in the panel, above the buttons, whose upper edge is at -217. An eighth row
 * at -211 would run into them.
 */
const STEP = 35;

/** Sign-up board of a battle: one name tablet for each member who joins. */
export default (
  <node name="corp_battle_sign_view" size="full">
    <CorpBattleSignView
      _cityPrefab={city}
      _memberPrefab={member}
      _pegPrefab={peg}
      _timePrefab={time}
    />
    <BlockInput />
    <Pic path={`${SCENE}yard`} size={[1600, 900]} />
    <node name="top">
      <ScrollArea name="city" size={[128, 210]} {...onScreen(76, 182)}>
        <ToggleGroup />
      </ScrollArea>
    </node>
    <node name="clerk">
      <Pic path={`${SCENE}clerk`} size={[200, 340]} {...onScreen(160, 500)} />
      <Part part="ui/kit/speechBubble" size={[176, 62]} {...onScreen(104, 322)} />
      <Text name="words" {...ON_PAPER} width={158} shrink {...onScreen(104, 315)} />
    </node>
    <node name="labels">
      <Part part="ui/kit/titlePlaque" size={[276, 56]} {...onScreen(551, 190)} />
      <Title name="city_name" size={32} width={214} {...onScreen(551, 189)} />
      <Plate name="year" size={[146, 34]} {...onScreen(332, 190)}>
        <Text name="label" size={19} width={136} shrink />
      </Plate>
    </node>
    <node name="members">
      <ScrollArea name="list" layout={null} size={[576, 412]} {...onScreen(550, 442)} />
    </node>
    <Part part="ui/kit/field" name="time" size={[124, 40]} {...onScreen(766, 190)}>
      <Text name="label" size={22} color={INK.gold} x={-14} />
      <Part part="ui/kit/arrow" size={[13, 19]} angle={-90} x={42} />
      <Button click="onTimes" />
    </Part>
    <node
      name="select_times"
      size={[124, 0]}
      anchor={[0.5, 1]}
      active={false}
      {...onScreen(766, 212)}
    >
      <Layout type="vertical" fits spacing={2} />
    </node>
    <GoldButton
      name="join"
      text="#corp.battle.sign#"
      size={[240, 66]}
      click="onMemberJoin"
      {...onScreen(550, 678)}
    />
    <GreenButton
      name="quit"
      text="#corp.battle.quit#"
      size={[240, 66]}
      click="onMemberQuit"
      active={false}
      {...onScreen(550, 678)}
    />
    <Part part="ui/kit/panelPlain" name="panel" size={[392, 574]} {...onScreen(1072, 356)}>
      <Pic path="ui/scenes/corps_muster/empty" size={[WIDTH, 210]} y={162} />
      <Pic name="portrait" path="" size={[WIDTH, 210]} y={162} />
      <node name="letter" color={INK.gold} x={-51} y={169}>
        <Label fontFamily={BRUSH_FONT} fontSize={58} outlineWidth={5} outlineColor={0x1a0b07} />
      </node>
      <node name="facts" y={34}>
        <MemberFacts _values={FACTS.map((row) => `${row}/value`)} />
        {FACTS.map((row) => (
          <node name={`${row}`} y={-row * STEP}>
            {row % 2 === 0 && <Stripe size={[WIDTH, STEP - 1]} />}
            <Note text={`#dialog.ci.mem${row}#`} size={19} align="left" x={10 - WIDTH / 2} />
            <Text name="value" size={20} align="right" width={210} shrink x={WIDTH / 2 - 10} />
          </node>
        ))}
      </node>
      <GreenButton
        small
        name="remove"
        text="#corp.battle.remove#"
        size={[150, 50]}
        click="onLeaderRemoveMember"
        x={-92}
        y={-242}
      />
      <GreenButton
        small
        name="limit"
        text="#corp.battle.limit#"
        size={[150, 50]}
        click="onLimit"
        x={92}
        y={-242}
      />
    </Part>
    <HeadBar title="#corp.battle.title#" onClose="disposeSelf" />
    {limit}
  </node>
);
