import { ChildAwakeAutoView } from '@/modules/child/awake/ChildAwakeAutoView';
import {
  CheckBox,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Heading,
  Note,
  Radio,
  RadioGroup,
  Stepper,
} from '@/theme';

/** By `CHILD_AUTO_AWAKE_TYPE`. */
const FILTERS = ['all', 'blue', 'purple'];

/** Settings of an automatic awakening. */
export default (
  <node name="child_awake_auto_view" size="full">
    <ChildAwakeAutoView _filters={FILTERS.map((name) => `bg/filters/${name}`)} />
    <Dim />
    <DialogFrame name="bg" size={[620, 500]} title="#child.awake.auto.title#" onClose="cancel">
      <Heading text="#child.awake.auto.count#" width={540} y={162} />
      <Stepper
        name="stepper"
        onReduce="onReduce"
        onAdd="onAdd"
        onMax="onMax"
        changed="onTextChange"
        x={-40}
        y={106}
      />
      <Note name="tip" size={20} y={62} />
      <Heading text="#child.awake.auto.which#" width={540} y={16} />
      <RadioGroup name="filters" y={-34}>
        {FILTERS.map((name, place) => (
          <Radio
            name={name}
            text={`#child.awake.auto.${name}#`}
            isChecked={place === 0}
            x={-236 + place * 176}
          />
        ))}
      </RadioGroup>
      <CheckBox name="skill" text="#child.awake.auto.skill#" x={-236} y={-94} />
      <CheckBox name="special" text="#child.awake.auto.special#" x={16} y={-94} />
      <GreenButton text="#9#" size={[170, 58]} click="cancel" x={-110} y={-176} />
      <GoldButton name="confirm" text="#8#" size={[170, 58]} click="confirm" x={110} y={-176} />
    </DialogFrame>
  </node>
);
