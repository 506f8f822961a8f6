/*
 * Lays out one dialog with four alternative bodies: choosing a lock, cancelling, unlocking and a
 * plain tip. They overlap in the middle, and just `nodeCancel` starts inactive, so the choice of
 * body is left to code. The two buttons carry no click string here, unlike those of the
 * neighbouring dialogs.
 */
import { GeneralLockPopView } from '@/modules/general/equipment/GeneralLockPopView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  Note,
  Radio,
  RadioGroup,
  Text,
} from '@/theme';

/**
 * Questions wrap at this width, 50 inside the frame on each side.
 */
const WIDTH = 520;
/**
 * Each y is the centre of a pair: the radio sits 14 above and its description 20 below, so 48
 * gives 62 and 28. The name `togNormal` also decides which radio starts checked; rename it in both
 * places.
 */
const KINDS = [
  { name: 'togNormal', text: '#29#', description: '#23#', y: 48 },
  { name: 'togAdvanced', text: '#30#', description: '#24#', y: -38 },
] as const;

/** Question in the middle of the board. */
const Question = ({ name, text }: { name: string; text?: string }) => (
  <Text name={name} text={text} size={24} width={WIDTH} lineHeight={38} y={24} />
);

export default (
  <node name="GeneralLockPopUI" size="full">
    <GeneralLockPopView />
    <Dim name="spMask" />
    <DialogFrame name="lockNode" size={[620, 400]} title="#27#" titleName="lbTitle" close={null}>
      <node name="nodeLock">
        <Note name="lbDes" text="#21#" size={20} y={120} />
        <RadioGroup name="toggleContainer">
          {KINDS.map(({ name, text, y }) => (
            <Radio
              name={name}
              text={text}
              isChecked={name === 'togNormal'}
              x={-220}
              y={y + 14}
              textWidth={420}
            />
          ))}
        </RadioGroup>
        {KINDS.map(({ description, y }) => (
          <Note name="desv" text={description} size={20} align="left" x={-196} y={y - 20} />
        ))}
      </node>
      <node name="nodeCancel" active={false}>
        <Text text="#4144#" size={24} color={INK.heading} y={104} />
        <Question name="question" text="#28#" />
      </node>
      <Question name="nodeUnlock" text="#22#" />
      <Question name="nodeNormalTip" />
      <GreenButton name="btnCancel" text="#2686#" size={[180, 58]} x={-128} y={-142} />
      <GoldButton name="btnSure" text="#2606#" size={[180, 58]} x={128} y={-142} />
    </DialogFrame>
  </node>
);
