/*
 * A dialog for raising a skill: its present and next effects at the top, five wells with two
 * scrolls each in the middle, and the condition, the cost and the upgrade button in the bottom
 * row. Each scroll carries its own number and tap handler.
 */
import { Button } from '@/engine';
import { CommandSkillUpgradePopView } from '@/modules/command/army/CommandSkillUpgradePopView';
import { SkillFrame } from '@/modules/command/SkillFrame';
import { DialogFrame, Dim, GoldButton, INK, Note, Text, Title, Well } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Shared by both descriptions. The x given after the spread wins, so they start at -112 and not at
 * -152.
 */
const TEXT = { size: 20, width: 500, lineHeight: 28, align: 'left', x: -152 } as const;
/** Effects of each pair of scrolls, by its caption. */
const VIRTUES = ['#11023#', '#11024#', '#11025#', '#11026#', '#11027#'];
/**
 * Wells 138 wide at steps of 146 leave 8 between them, and five take 722 of the dialog's 800.
 */
const [STEP, WIDTH] = [146, 138];

/**
 * Even indexes go to the left half of a well and odd ones to the right. Pictures run from 73 for
 * index 0 to 82 for index 9.
 */
const Scroll = ({ index }: { index: number }) => (
  <node name={`btn${index}`} size={[64, 84]} x={index % 2 ? 33 : -33} y={-14}>
    <Pic path={`images/material/scroll_${73 + index}`} size={[60, 60]} y={8} />
    <Text name="num" size={19} outline={4} y={-32} />
    <Button click="onScroll" />
  </node>
);

/**
 * Pair 0 stands at -292 with scrolls 0 and 1, pair 4 at 292 with scrolls 8 and 9.
 */
export default (
  <node name="CommandSkillUpgradePopUI" size="full">
    <CommandSkillUpgradePopView />
    <Dim />
    <DialogFrame name="container" size={[800, 540]} title="#1410#" onClose="disposeSelf">
      <SkillFrame name="headNode" size={124} x={-290} y={148} />
      <Title name="name" size={32} align="left" x={-208} y={194} />
      <Note text="#264#" size={20} align="left" x={-208} y={148} />
      <Text name="descLb" {...TEXT} x={-112} y={148} />
      <Note text="#6006#" size={20} align="left" x={-208} y={98} />
      <Text name="nextDescLb" color={INK.gain} {...TEXT} x={-112} y={98} />
      <node name="scrolls" y={-34}>
        {VIRTUES.map((virtue, pair) => (
          <Well size={[WIDTH, 132]} x={(pair - 2) * STEP}>
            <Note name={`lable${pair}`} text={virtue} size={20} y={48} />
            <Scroll index={2 * pair} />
            <Scroll index={2 * pair + 1} />
          </Well>
        ))}
      </node>
      <Note name="limitLb" size={20} align="left" x={-360} y={-194} />
      <Pic name="need" path="" size={[48, 48]} x={-70} y={-194} />
      <Text name="countLb" size={24} align="left" x={-40} y={-194} />
      <GoldButton
        name="upgradeBtn"
        text="#2#"
        size={[170, 62]}
        x={226}
        y={-194}
        click="onUpgrade"
      />
    </DialogFrame>
  </node>
);
