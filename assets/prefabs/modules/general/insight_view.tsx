/*
 * Lays out a dialog that compares a general's values before and after a step and offers the
 * materials and buttons for it. The value rows come from one template, which puts an old and a new
 * label side by side. The materials, stocks and uses nodes start with a layout and no cells, while
 * the root component receives three prefabs for a material's progress, count and use.
 */
import { Layout, Sprite } from '@/engine';
import { GeneralInsightLogic } from '@/modules/general/older/GeneralInsightLogic';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Note,
  Part,
  Stripe,
  Text,
  Title,
} from '@/theme';
import count from './older/insight_count';
import progress from './older/insight_progress';
import use from './older/insight_use';

const RIGHT = 210;
/**
 * Text key and field of the attributes, from top to bottom. An entry gives two rows 30 apart, the
 * value and its increase, and the next one starts 60 lower: leader takes -34 and -64, strength -94
 * and -124, intellect -154 and -184. The fixed rows at -214 and -244 carry on from there, so a
 * fourth entry would land on them.
 */
const VALUES = [
  ['#6761#', 'leader'],
  ['#6762#', 'strength'],
  ['#6763#', 'intellect'],
] as const;

interface ValueProps {
  text: string;
  /**
   * Becomes part of the node names: leader gives old_leader and new_leader, and its second row
   * gives old_leaderIncrease and new_leaderIncrease.
   */
  field: string;
  y: number;
}

/** A value before the step, and after it. */
const Value = ({ text, field, y }: ValueProps) => (
  <>
    <Stripe size={[420, 28]} y={y} />
    <Note text={text} align="left" x={-200} y={y} />
    <Text name={`old_${field}`} align="right" x={50} y={y} />
    <Part part="ui/kit/arrow" scale={0.4} x={84} y={y} />
    <Text name={`new_${field}`} color={INK.gain} align="right" x={200} y={y} />
  </>
);

export default (
  <node name="insight_view" size="full">
    <GeneralInsightLogic
      _preMaterialProgress={progress}
      _preMaterialCount={count}
      _preMaterialUsedBtn={use}
    />
    <Dim />
    <DialogFrame
      name="panel"
      size={[980, 640]}
      title="#11137#"
      close="spClose"
      onClose="disposeSelf"
    >
      <Part part="ui/kit/cells/6" size={[200, 200]} x={-250} y={150} />
      <node name="spGeneralIcon" size={[182, 182]} x={-250} y={150}>
        <Sprite sizing="custom" />
      </node>
      <Title text="顿悟至" size={28} x={-290} y={24} />
      <Text name="lbGeneralQuality" size={28} x={-200} y={24} />
      <node name="property" x={RIGHT} y={252}>
        <Heading text="#76#" width={424} />
        {VALUES.flatMap(([text, field], row) => [
          <Value text={text} field={field} y={-34 - row * 60} />,
          <Value text="#2548#" field={`${field}Increase`} y={-64 - row * 60} />,
        ])}
        <Value text="#6764#" field="soldierNum" y={-214} />
        <Value text="#11138#" field="skill_name" y={-244} />
      </node>
      <node name="materials" size={[210, 150]} y={-98}>
        <Layout type="horizontal" />
      </node>
      <node name="stocks" size={[852, 40]} y={-156}>
        <Layout type="horizontal" />
      </node>
      <node name="uses" size={[461, 60]} y={-208}>
        <Layout type="horizontal" />
      </node>
      <GreenButton
        name="btnMaterialConvert"
        text="换取食材"
        size={[180, 54]}
        x={-110}
        y={-282}
        click="_onOpenMaterialConvert"
      />
      <GoldButton
        name="btnDoGeneralDuWu"
        text="#11137#"
        size={[180, 54]}
        x={110}
        y={-282}
        click="_onBtnInsightClick"
      />
    </DialogFrame>
  </node>
);
