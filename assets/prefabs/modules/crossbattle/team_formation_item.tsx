/*
 * Draws the formation board of a raid, with the own army at the left, the enemy's at the right and
 * the fight button between them at the foot. TeamFormation gets the prefab of a single place and
 * two empty parents, one for each army, to put the places under. Buttons report to it by handler
 * name, and the price on the inspire button comes from the rules, so it follows any change there.
 */
import { BlockInput, Mask } from '@/engine';
import { TeamFormation } from '@/modules/crossbattle/fight/TeamFormation';
import { TipBubble } from '@/modules/crossbattle/fight/TipBubble';
import { PRICE_OF_INSPIRING } from '@/rules/raid';
import {
  Appear,
  CloseButton,
  GoldButton,
  Part,
  Plate,
  Rich,
  RoundButton,
  Text,
  Title,
  Tooltip,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import slot from './formation_item';

/** Between the members at the left and their generals at the foot: those are dragged from there onto the places. */
const PLACE = { x: 127, y: 28, size: [1010, 532] } as const;
/**
 * The frame's size less 8 on each side (1010 - 16, 532 - 16). The mask on this node cuts the 1600
 * wide scenery, which would otherwise spill over the frame and the lists around the board.
 */
const FIELD = [994, 516] as const;
/** The middles of both armies. */
const [ARMY_X, ARMY_Y] = [282, 34];

/**
 * One army's name plaque and the empty parent of its places. The sign mirrors it: -1 puts the left
 * army at x -282, 1 the right one at 282, while the heights stay equal. Both node names start with
 * the side, as in left_formation_parent.
 */
const Army = ({ side, sign }: { side: 'left' | 'right'; sign: -1 | 1 }) => (
  <>
    <Part
      part="ui/kit/titlePlaque"
      name={`${side}_team_name_bg`}
      size={[300, 50]}
      x={sign * ARMY_X}
      y={224}
    >
      <Title name="name" size={28} width={240} y={1} />
    </Part>
    <node name={`${side}_formation_parent`} x={sign * ARMY_X} y={ARMY_Y} />
  </>
);

/** A button of the enemy's side, and what is read when it is tapped. */
const Question = ({
  name,
  icon,
  text,
  click,
  x,
}: {
  /**
   * Gives three node names: "enemy" makes enemy_tip, enemy and enemy_tip_bg.
   */
  name: 'drop' | 'enemy';
  icon: string;
  /**
   * Caption of the button; the label in the bubble is left empty here.
   */
  text: string;
  click: string;
  /**
   * The bubble is 330 wide and centred on this x, so at 338 it ends at 503, just inside the
   * frame's half width of 505.
   */
  x: number;
}) => (
  <node name={`${name}_tip`} x={x} y={-204} z={1}>
    <RoundButton name={name} radius={29} icon={icon} caption={text} click={click} />
    <Tooltip name={`${name}_tip_bg`} size={[330, 96]} y={92} active={false}>
      <TipBubble />
      <Text name="label" width={296} lineHeight={28} />
    </Tooltip>
  </node>
);

/**
 * Children are drawn in order, so scenery comes first and buttons last. The tips have z 1 besides,
 * as an open bubble has to lie over its neighbours.
 */
export default (
  <node name="team_formation_item" size="full">
    <TeamFormation _formationPfb={slot} />
    <BlockInput />
    <node name="bg" {...PLACE}>
      <Appear />
      <node size={FIELD}>
        <Mask />
        <Pic path="ui/scenes/prefight/land" size={[1600, 900]} y={40} />
        <Pic path="ui/scenes/prefight/ground" size={[1600, 464]} y={-80} />
      </node>
      <Part part="ui/kit/pictureFrame" size={PLACE.size} />
      <Army side="left" sign={-1} />
      <Army side="right" sign={1} />
      <Plate name="formation" size={[224, 76]} y={150}>
        <Rich name="text" size={20} width={200} lineHeight={28} />
      </Plate>
      <GoldButton name="quick_on" text="#7134#" size={[160, 54]} y={150} click="quickOn" />
      <Pic path="ui/sign/征战" size={[92, 92]} y={30} />
      <Plate size={[994, 104]} y={-206} />
      <RoundButton
        name="inspire"
        colour="red"
        radius={29}
        icon="鼓舞"
        caption="#crossBattle.inspire#"
        click="onInspire"
        x={-450}
        y={-198}
      >
        <Pic path="ui/sign/元宝" size={[26, 26]} x={36} y={-37} />
        <Value text={String(PRICE_OF_INSPIRING)} size={18} align="left" x={52} y={-37} />
      </RoundButton>
      <node name="inspire_tips_bg" x={-406} y={-190}>
        <Rich name="tips" size={20} align="left" width={316} lineHeight={28} />
      </node>
      <RoundButton
        name="fight"
        radius={58}
        icon="征战"
        caption="#crossBattle.attack#"
        click="onFight"
        y={-194}
      />
      <Question name="drop" icon="战旗" text="#7105#" click="onDropTip" x={226} />
      <Question name="enemy" icon="侦查" text="#7106#" click="onEnemyTip" x={338} />
      <CloseButton name="close" click="onClose" x={468} y={226} />
    </node>
  </node>
);
