/*
 * Side panel for one general with head, name, skill and insight buttons, four pairs of attribute
 * and value, and a text below.
 */
import { Layout, Sprite } from '@/engine';
import { TowerGeneralRightInfo } from '@/modules/tower/recruit/TowerGeneralRightInfo';
import { GreenButton, Heading, INK, Note, Panel, Part, RoundButton, Text, Value } from '@/theme';

/**
 * Width of the panel, from which the heading (302), the attribute list (282) and the info text
 * (286) are derived.
 */
const WIDTH = 330;

/**
 * The list holds two cells to a row exactly, 137 + 8 + 137 = 282, and two rows, 30 + 8 + 30 = 68;
 * a change of width breaks this fit unless the cells change too. The info text is anchored at its
 * top left corner, so longer text grows downwards, away from the list.
 */
export default (
  <Panel name="general_right_info" size={[WIDTH, 392]}>
    <TowerGeneralRightInfo />
    <Heading text="#6756#" width={WIDTH - 28} y={164} />
    <node name="head" size={[96, 96]} x={-100} y={90}>
      <Part part="ui/kit/cells/1" name="quality" size={[96, 96]} />
      <node name="icon" size={[84, 84]}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Text name="name" size={28} align="left" width={130} shrink x={-38} y={114} />
    <GreenButton small name="btn_skill" size={[142, 46]} x={34} y={66} click="onSkill" />
    <RoundButton
      name="insightBtn"
      icon="顿悟"
      radius={22}
      caption="#tower.generalChoose.insight#"
      x={134}
      y={84}
      click="onInsight"
    />
    <node name="attribute_list" size={[WIDTH - 48, 68]} y={-4}>
      <Layout type="rows" spacing={8} />
      {[0, 1, 2, 3].map((index) => (
        <node name={`${index}`} size={[137, 30]}>
          <Note name="row" size={20} align="left" x={-66} />
          <Value name="value" size={21} align="right" x={64} />
        </node>
      ))}
    </node>
    <Text
      name="info"
      size={20}
      color={INK.sand}
      width={WIDTH - 44}
      lineHeight={28}
      align="left"
      anchor={[0, 1]}
      x={22 - WIDTH / 2}
      y={-52}
    />
  </Panel>
);
