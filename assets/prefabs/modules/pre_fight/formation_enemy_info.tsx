/*
 * Builds the panel with details of the enemy, a column of text sections and a row of four buff
 * cells. The sections and the buff row start hidden, and the fitting layouts take their height
 * from the content. The component receives the paths of the cells, so the nodes layout and
 * buff_info must keep their names.
 */
import { Layout, Sprite } from '@/engine';
import { FormationEnemyInfo } from '@/modules/pre_fight/FormationEnemyInfo';
import { arrowsOf, PanelArrow } from '@/modules/pre_fight/PanelArrow';
import { Part, Rich } from '@/theme';

const WIDTH = 316;
/**
 * Leaves 16 at each side, which matches the x of the layout node.
 */
const INNER = WIDTH - 32;
/**
 * Four cells and three gaps of 16 take 240, which fits into the inner width of 284.
 */
const CELL = 48;
/**
 * Used for the node names as well as for the paths, so both stay in step.
 */
const CELLS = [0, 1, 2, 3].map((cell) => `cell_${cell}`);

/**
 * Has no height of its own; the layout fits it to the text.
 */
const Section = ({ name }: { name: string }) => (
  <node name={name} size={[INNER, 0]} active={false}>
    <Layout fits />
    <Rich name="text" size={20} align="left" width={INNER} lineHeight={25} />
  </node>
);

/** Details of the enemy; the panel grows upwards with its text. */
export default (
  <node name="formation_enemy_info" size={[WIDTH, 60]} anchor={[0, 0]}>
    <FormationEnemyInfo
      _arrow={arrowsOf('right')}
      _cells={CELLS.map((cell) => `layout/buff_info/${cell}`)}
    />
    <Part part="ui/kit/panelPlain" name="panel" size="full" />
    <node name="layout" size={[INNER, 0]} anchor={[0, 0]} x={16} y={14}>
      <Layout fits spacing={5} />
      <Section name="fast_skill_info" />
      <Section name="enemy_skill_info" />
      <node name="buff_info" size={[INNER, CELL]} x={INNER / 2} active={false}>
        <Layout type="horizontal" spacing={16} />
        {CELLS.map((cell) => (
          <node name={cell} size={[CELL, CELL]}>
            <Sprite sizing="custom" />
          </node>
        ))}
      </node>
      <Section name="attr_info" />
    </node>
    <PanelArrow way="left" x={-16} />
  </node>
);
