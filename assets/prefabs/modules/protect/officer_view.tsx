/*
 * Shows an office in two halves: on the left a list of generals, which PrestigeGeneralView fills
 * from prestige_general_item, on the right a panel with the office's privileges above and the
 * chosen general's details below. The list is 816 wide and has no spacing, so two items of 408
 * fill it exactly. The details in right_info belong to the generals node although they lie over
 * the panel, so hiding generals hides them too. What concerns the next office is gathered under
 * the node next and can be switched off as one.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Sprite } from '@/engine';
import { OfficerView } from '@/modules/protect/OfficerView';
import { PrestigeGeneralView } from '@/modules/protect/PrestigeGeneralView';
import { TowerGeneralRightInfo } from '@/modules/tower/recruit/TowerGeneralRightInfo';
import {
  ArrowButton,
  Divider,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Note,
  Part,
  RoundButton,
  ScrollArea,
  Stripe,
  Text,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './prestige_general_item';

/**
 * Holds this hall's background; the title screen and the columns of the generals draw on the same
 * folder.
 */
const SCENE = 'ui/scenes/nobility/';
/** The middle of the panel, the width of what stands in it, and its columns. */
const [MIDDLE, WIDTH, NAMES, NOW, NEXT] = [1054, 380, 874, 1026, 1182] as const;
/**
 * Height on the screen of the first privilege and the distance from one line to the next; the
 * stripes are STEP - 2 high, which leaves a gap of 2 between neighbouring lines.
 */
const [FIRST, STEP] = [162, 38] as const;
/**
 * Counts rows from 0, downwards on the screen: row 0 lies at 162, row 4 at 162 + 4 * 38 = 314. Row
 * 5, at 352, is the free line below the five privileges, where up_info_item4 stands, still clear
 * of the heading at 410.
 */
const rowAt = (row: number) => FIRST + row * STEP;

/** Privileges of an office, by the names of the present and the next values. */
const ROWS = [
  ['#protect.prestige#', 'info_item1', 'up_info_item2'],
  ['#protect.prestige.attack#', 'info_item2', 'up_info_item1'],
  ['#protect.prestige.defence#', 'info_item3', 'up_info_item3'],
  ['#16042#', 'value', 'salary'],
  ['#gz.text02#', 'value1', 'jade'],
] as const;
/**
 * These two present values are left out of the plain rows and put under info_item4 instead, at
 * rows 3 and 4, so that they can be reached or hidden together. They must stay the last two
 * entries of ROWS, in this order: the filtered list is numbered afresh, and its numbers 0 to 2 fit
 * the captions just because nothing before them is taken out. The 3 added to the row below counts
 * those remaining entries.
 */
const OF_SALARY = ['value', 'value1'];

/** The hall of an office: who serves the player there, who still hides, and what the office is worth. */
export default (
  <node name="officer_view" size="full">
    <OfficerView />
    <BlockInput />
    <Pic path={`${SCENE}office`} size={[1600, 900]} />
    <Pic name="flag" path="" size={[150, 180]} {...onScreen(205, 186)} />
    <Part part="ui/kit/panelPlain" size={[420, 628]} {...onScreen(MIDDLE, 392)} />
    <node name="generals">
      <PrestigeGeneralView _itemPrefab={item} />
      <ScrollArea name="list" horizontal spacing={0} size={[816, 659]} {...onScreen(410, 390)} />
      <ArrowButton name="previous" left click="onPrevious" {...onScreen(34, 390)} />
      <ArrowButton name="next" click="onNext" {...onScreen(806, 390)} />
      <node name="right_info">
        <TowerGeneralRightInfo />
        <Heading width={WIDTH} {...onScreen(MIDDLE, 410)} />
        <Text name="name" size={22} align="left" width={120} shrink {...onScreen(880, 410)} />
        <GreenButton
          small
          name="btn_skill"
          size={[120, 40]}
          click="onSkill"
          {...onScreen(1134, 410)}
        />
        <RoundButton
          name="insightBtn"
          icon="顿悟"
          radius={19}
          click="onInsight"
          {...onScreen(1222, 410)}
        />
        <node name="head" size={[84, 84]} {...onScreen(908, 484)}>
          <Part part="ui/kit/cells/1" name="quality" size={[84, 84]} />
          <node name="icon" size={[74, 74]}>
            <Sprite sizing="custom" />
          </node>
        </node>
        <Text
          name="info"
          size={20}
          color={INK.sand}
          align="left"
          width={286}
          lineHeight={26}
          {...onScreen(960, 484)}
        />
        <node name="attribute_list">
          {[864, 954, 1044, 1134].map((x, index) => (
            <node name={`${index}`} {...onScreen(x, 560)}>
              <Note name="row" size={19} align="left" x={4} />
              <Value name="value" size={20} align="left" x={46} />
            </node>
          ))}
        </node>
      </node>
    </node>
    <node name="panel">
      <Text name="info_item" width={150} shrink {...onScreen(NOW, 120)} />
      {ROWS.map(([caption], row) => (
        <node {...onScreen(MIDDLE, rowAt(row))}>
          {row % 2 === 0 && <Stripe size={[WIDTH, STEP - 2]} />}
          <Note text={caption} align="left" x={NAMES - MIDDLE} />
        </node>
      ))}
      {ROWS.filter(([, now]) => !OF_SALARY.includes(now)).map(([, now], row) => (
        <Text name={now} {...onScreen(NOW, rowAt(row))} />
      ))}
      <node name="info_item4">
        {OF_SALARY.map((name, row) => (
          <Text name={name} {...onScreen(NOW, rowAt(3 + row))} />
        ))}
      </node>
      <node name="next">
        <Part part="ui/kit/arrow" size={[14, 22]} {...onScreen(1104, 120)} />
        <Text name="up_info_item" color={INK.gain} width={140} shrink {...onScreen(NEXT, 120)} />
        {ROWS.map(([, , next], row) => (
          <Text name={next} color={INK.gain} {...onScreen(NEXT, rowAt(row))} />
        ))}
        <Text
          name="up_info_item4"
          color={INK.gain}
          width={WIDTH - 20}
          shrink
          {...onScreen(MIDDLE, rowAt(5))}
        />
      </node>
      <Divider width={WIDTH} {...onScreen(MIDDLE, 594)} />
      <GoldButton
        name="btn_getfl"
        text="#899#"
        size={[230, 62]}
        click="onSalary"
        {...onScreen(MIDDLE, 650)}
      />
    </node>
    <CommonHead title="#2400#" />
  </node>
);
