/*
 * Lays out the page on which the player picks a force and develops it. The list on the left is a
 * toggle group that reports a choice through onArmy, its rows come from the army prefab, and the
 * muster ground, the board and three skill cells surround the choice. Most places are given by
 * onPage, whose second number grows downwards. The countdown and the price share one strip at 583,
 * so showing both would overlay them.
 */
import { onPage } from '@/core/common/onPage';
import { TradePlace } from '@/core/common/TradePlace';
import { Button, ToggleGroup } from '@/engine';
import { CommandInfoUI } from '@/modules/command/army/CommandInfoUI';
import { CommandSkillItem } from '@/modules/command/army/CommandSkillItem';
import { ForceBoard } from '@/modules/command/army/ForceBoard';
import { Muster } from '@/modules/command/army/Muster';
import {
  GoldButton,
  GreenButton,
  Heading,
  INK,
  ItemFrame,
  Note,
  Part,
  Plate,
  RedButton,
  Rich,
  RoundButton,
  ScrollArea,
  Seal,
  Stripe,
  Text,
  Title,
  Well,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import army from './command_army_item';

/**
 * Each pair holds a node name and its caption, from top to bottom. Attack and defence alternate,
 * so the stripes drawn on even rows fall on the attack values.
 */
const RATES = [
  ['leaderAtk', '统攻'],
  ['leaderAtkDef', '统防'],
  ['attackAtk', '武攻'],
  ['attackAtkDef', '武防'],
  ['policyAtk', '智攻'],
  ['policyAtkDef', '智防'],
] as const;
/**
 * Stands at the left end of the countdown, just before its text.
 */
const HOURGLASS = 'ui/sign/hourglass';

/**
 * Rows go down in steps of 49, so index 5 sits at -245. Counted from topNode at 284 that is 529 on
 * the page; a seventh row would reach 578 and run into the countdown strip.
 */
const Rate = ({ index }: { index: number }) => {
  // The index has to lie within RATES, since taking apart a missing pair throws.
  const [name, text] = RATES[index];
  return (
    <node name={name} y={-index * 49}>
      {index % 2 === 0 && <Stripe size={[296, 47]} />}
      <Note text={text} size={21} align="left" x={-138} />
      <Rich name="value" size={23} x={8} />
      <Text name="score" size={30} x={120} />
    </node>
  );
};

/** Cost of a step. */
const Cost = ({ name, picture, x }: { name: string; picture: string; x: number }) => (
  <node name={name} x={x}>
    <Pic path={picture} size={[36, 36]} x={-22} />
    <Text name="lb" size={22} align="left" x={2} />
  </node>
);

/**
 * infoNode has no place of its own, which lets its children use page places directly; moving it
 * would shift them all. The plate for the reset countdown sits 32 above the reset button at the
 * same x, so the two have to move together. upgradeBtn gets a label name but no text here, unlike
 * resetBtn.
 */
const Board = () => (
  <node name="infoNode">
    <ForceBoard />
    <Part part="ui/kit/panelPlain" size={[326, 572]} {...onPage(1104, 416)} />
    <Seal name="country" size={[40, 40]} {...onPage(982, 174)} />
    <Title name="name" size={34} align="left" {...onPage(1012, 175)} />
    <RoundButton
      name="helpBtn"
      radius={17}
      icon="help"
      click="_armyHelpClickEvent"
      {...onPage(1232, 174)}
    />
    <Note name="desc" size={20} align="left" width={300} lineHeight={26} {...onPage(960, 228)} />
    <node name="topNode" {...onPage(1104, 284)}>
      {RATES.map((_, index) => (
        <Rate index={index} />
      ))}
    </node>
    <Well name="countDownNode" size={[296, 54]} {...onPage(1104, 583)}>
      <Pic path={HOURGLASS} size={[30, 30]} x={-120} />
      <Text name="lb" size={24} color={INK.gold} align="left" x={-98} />
      <RedButton
        small
        name="speedBtn"
        text="#command.hurry#"
        size={[112, 46]}
        click="_speedClickEvent"
        x={86}
      />
    </Well>
    <node name="price" {...onPage(1170, 583)}>
      <Cost name="gold" picture="images/common/icon/res_2" x={-114} />
      <Cost name="books" picture="images/material/book_72" x={0} />
    </node>
    <GreenButton
      name="resetBtn"
      text="#command.reset#"
      size={[120, 60]}
      click="_resetClickEvent"
      {...onPage(1016, 648)}
    />
    <Plate name="resetCDNode" size={[106, 28]} {...onPage(1016, 616)}>
      <Text name="lb" size={19} color={INK.gold} />
    </Plate>
    <GoldButton
      name="upgradeBtn"
      label="lb"
      size={[170, 64]}
      click="_upgradeClickEvent"
      {...onPage(1170, 648)}
    />
  </node>
);

/** Skill of the force with its level. */
const Skill = ({ pos }: { pos: number }) => (
  <Part
    part="ui/kit/panelPlain"
    name={`skill${pos}`}
    size={[198, 92]}
    {...onPage(412 + pos * 204, 664)}
  >
    <CommandSkillItem />
    <Button click="onTap" />
    <ItemFrame name="head" size={66} x={-56} />
    <Text name="name" size={19} align="left" width={106} shrink x={-16} y={14} />
    <Note name="level" size={20} align="left" x={-16} y={-15} />
  </Part>
);

/** The chosen elite force is drawn up on the muster ground. */
export default (
  <TradePlace name="CommandInfoUI" scene="ui/scenes/command/ground">
    <CommandInfoUI _armyItemPrefab={army} />
    <Muster name="muster" {...onPage(612, 612)} />
    <node name="armyNode">
      <Part part="ui/kit/panelPlain" size={[282, 572]} {...onPage(155, 416)} />
      <Heading text="#command.forces#" width={252} {...onPage(155, 166)} />
      <RoundButton
        name="helpBtn"
        radius={17}
        icon="help"
        click="_posHelpClickEvent"
        {...onPage(262, 166)}
      />
      <ScrollArea name="sv" size={[268, 500]} spacing={5} {...onPage(155, 438)}>
        <ToggleGroup check="onArmy" />
      </ScrollArea>
    </node>
    <Board />
    <node name="downNode">
      {[0, 1, 2].map((pos) => (
        <Skill pos={pos} />
      ))}
    </node>
  </TradePlace>
);
