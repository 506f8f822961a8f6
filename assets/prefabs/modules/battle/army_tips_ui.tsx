/*
 * Lays out the tips about one army in two panels, its state and its buffs. ArmyTipsView on the
 * root is given the arm icons and the buff prefab, while the named sprites and texts start without
 * content. The state panel stands on the root's origin and the buff panel hangs from it, so moving
 * the root moves both.
 */
import { Sprite } from '@/engine';
import { ArmyTipsView } from '@/modules/battle/ArmyTipsView';
import { BarText, HeadFrame, INK, Note, Part, Text } from '@/theme';
import buffItem from './army_tips_buff_item';

/**
 * Handed on as a bare list of icon paths, so the order counts: index 0 is the sword, index 4 the
 * crossbow.
 */
const ARMS = ['sword', 'spears', 'bow', 'cavalry', 'crossbow'];

interface GaugeProps {
  /**
   * Names two nodes: "blood" gives the text blood and the face blood_bar.
   */
  name: 'blood' | 'morale';
  caption: string;
  /**
   * Picks the picture of the face, which runs from x 160 to 340, one unit inside the well.
   */
  colour: 'green' | 'gold';
  y: number;
}

/** A bar whose face is as long as its share; the numbers stand on it. */
const Gauge = ({ name, caption, colour, y }: GaugeProps) => (
  <>
    <Note text={caption} align="left" x={110} y={y} />
    <Part part="ui/kit/barWell" size={[182, 18]} x={250} y={y} />
    <Part
      part={`ui/kit/barFaces/${colour}`}
      name={`${name}_bar`}
      size={[180, 16]}
      anchor={[0, 0.5]}
      x={160}
      y={y}
    />
    <BarText name={name} x={250} y={y} />
  </>
);

/** The army itself is told above the finger, its buffs below. */
export default (
  <node name="army_tips_ui">
    <ArmyTipsView
      _soldierTypeIconAry={ARMS.map((arm) => `ui/sign/${arm}`)}
      _buffItemPrefab={buffItem}
    />
    <Part part="ui/kit/panelPlain" name="army_info_ui" size={[362, 180]} anchor={[0, 0]} y={8}>
      <HeadFrame name="head" size={84} x={56} y={122} />
      <node name="icon" size={[74, 74]} x={56} y={122}>
        <Sprite sizing="custom" />
      </node>
      <Text name="name_txt" size={22} align="left" width={236} shrink x={110} y={152} />
      <Note text="#1293#" align="left" x={110} y={122} />
      <Text name="skill_name" color={INK.gold} align="left" width={190} shrink x={160} y={122} />
      <Gauge name="blood" caption="#1273#" colour="green" y={92} />
      <Gauge name="morale" caption="#1274#" colour="gold" y={64} />
      <node name="soldier_type_icon" size={[36, 36]} x={36} y={50}>
        <Sprite sizing="custom" />
      </node>
      <Text name="soldier_type_txt" size={22} x={74} y={50} />
      <node name="flag_icon" size={[44, 44]} x={330} y={34}>
        <Sprite sizing="custom" />
      </node>
    </Part>
    <Part part="ui/kit/panelPlain" name="army_buff_ui" size={[362, 98]} anchor={[0, 1]} />
  </node>
);
