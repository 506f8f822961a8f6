/*
 * Builds the dialog in which three rates are set by tubes, with a second dialog that asks for
 * confirmation. NAMES drives both: it makes the tubes, the wells of the confirm box, and the node
 * paths handed to RebuildNormalBox. A tube is changed by its handle or by its minus and plus
 * buttons, which pass the tube's number and the direction in the click string. The confirm box
 * starts inactive, and its two buttons call _hideConfirmBox and _sureRebuild. Both dialogs are
 * named panel, so paths into the second need the confirm_box prefix.
 */
import { BRUSH_FONT, Label, Picture } from '@/engine';
import { RATES } from '@/modules/equipment/com/rates';
import { RateStep } from '@/modules/equipment/rebuild/RateStep';
import { RebuildNormalBox } from '@/modules/equipment/rebuild/RebuildNormalBox';
import { TUBE } from '@/modules/equipment/rebuild/tube';
import {
  Chip,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  Note,
  Part,
  PictureFrame,
  StepButton,
  Text,
  Value,
  Well,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Keeps its trailing slash because picture names are appended to it directly.
 */
const SCENE = 'ui/scenes/rebuild/';
/**
 * The order matters: the index picks the title from RATES, the tube's x, and the number sent on a
 * click. The x values are -74, 154 and 382, which puts the middle tube at the centre of the hearth
 * picture, x 154. A new name needs an entry in RATES at the same index.
 */
const NAMES = ['bj', 'fj', 'js'] as const;
/**
 * The sign decides the button's side, its picture and its argument, while the position in the
 * array gives the node's name. For the second tube, plus is step_1 at x 82 and sends
 * btnClickCallBack:2,1; the tube number counts from 1, not 0.
 */
const STEPS = [-1, 1];

/** A tube of molten metal: who pulls one up moves the others. */
const Rate = ({ index }: { index: number }) => (
  <node name={`${NAMES[index]}Item`} x={-74 + 228 * index}>
    <RateStep />
    <node name="tube" size={[130, 350]} anchor={[0.5, 0.1]} y={TUBE.foot}>
      <node name="metal" size={[68, TUBE.height]} anchor={[0.5, 0]}>
        <Picture sizing="custom" fillFrom="bottom" path={`${SCENE}metal`} />
      </node>
      <Pic name="surface" path={`${SCENE}surface`} size={[68, 20]} />
      <Pic path={`${SCENE}shine`} size={[68, TUBE.height]} y={TUBE.height / 2} />
      <Pic name="lid" path={`${SCENE}lid`} size={[92, 34]} />
      <node name="handle" size={[124, 68]}>
        <Picture sizing="custom" />
      </node>
    </node>
    <Part part="ui/kit/arrow" name="old" scale={[-0.5, 0.5]} x={68} />
    <Text name="attr" size={20} outline={4} align="left" x={78} />
    <Text text={`#${RATES[index].title}#`} size={22} outline={3} y={-160} />
    <Text name="next" size={32} outline={3} align="right" x={6} y={-194} />
    <Text name="addText" text="+" size={22} outline={3} align="right" x={26} y={-193} />
    <Text name="value" text="0" size={22} outline={3} align="left" x={27} y={-193} />
    {STEPS.map((step, place) => (
      <StepButton
        held
        name={`step_${place}`}
        part={step < 0 ? 'stepMinus' : 'stepPlus'}
        x={82 * step}
        y={-178}
        click={`btnClickCallBack:${index + 1},${step}`}
      />
    ))}
  </node>
);

/**
 * The paths given to RebuildNormalBox have to match the names below. For bj they are panel/bjItem,
 * confirm_box/panel/bj/old and confirm_box/panel/bj/bj_num, so renaming a node or nesting it
 * deeper breaks the link. The confirm wells stand at -170, 0 and 170, leaving gaps of 12 between
 * widths of 158.
 */
export default (
  <node name="normal_build_view" size="full">
    <RebuildNormalBox
      _items={NAMES.map((name) => `panel/${name}Item`)}
      _confirmOlds={NAMES.map((name) => `confirm_box/panel/${name}/old`)}
      _confirmNums={NAMES.map((name) => `confirm_box/panel/${name}/${name}_num`)}
    />
    <Dim />
    <DialogFrame
      name="panel"
      size={[1080, 636]}
      title="#smithy.way0#"
      close="exit"
      onClose="disposeSelf"
      y={-10}
    >
      <PictureFrame
        name="place"
        size={[300, 500]}
        x={-372}
        y={30}
        picture={`${SCENE}anvil`}
        pictureName="ground"
      >
        <node name="picture" size={[280, 280]} y={56}>
          <Picture sizing="custom" />
        </node>
        <node name="itemName" y={-210}>
          <Label
            fontFamily={BRUSH_FONT}
            fontSize={40}
            maxWidth={270}
            shrink
            outlineWidth={5}
            outlineColor={0x1a0b07}
          />
        </node>
      </PictureFrame>
      <PictureFrame size={[708, 416]} x={154} y={72} picture={`${SCENE}hearth`} />
      {NAMES.map((_, index) => (
        <Rate index={index} />
      ))}
      <Note name="ceiling" size={20} align="left" x={-516} y={-264} />
      <Text text="#smithy.cost#" size={20} color={INK.sand} align="right" x={-22} y={-264} />
      <Chip name="costBg" size={[190, 42]} x={80} y={-264}>
        <node size={[36, 36]} x={-72}>
          <Picture sizing="custom" path="images/common/icon/res_1" />
        </node>
        <Value name="value" text="0" size={23} width={130} shrink x={16} />
      </Chip>
      <GoldButton
        name="btnRebuild"
        text="#smithy.rebuild#"
        size={[230, 62]}
        click="_rebuildCallBack"
        x={386}
        y={-264}
      />
    </DialogFrame>
    <node name="confirm_box" size="full" active={false}>
      <Dim />
      <DialogFrame name="panel" size={[560, 320]} title="#smithy.after#" close={null}>
        {NAMES.map((name, index) => (
          <Well name={name} size={[158, 100]} x={170 * (index - 1)} y={30}>
            <Note text={`#${RATES[index].title}#`} size={20} y={24} />
            <Note name="old" size={22} align="right" x={-20} y={-16} />
            <Part part="ui/kit/arrow" scale={0.5} y={-16} />
            <Text name={`${name}_num`} size={28} align="left" x={16} y={-16} />
          </Well>
        ))}
        <GreenButton name="btn_cancel" text="#1415#" x={-100} y={-96} click="_hideConfirmBox" />
        <GoldButton name="btn_sure" text="#8#" x={100} y={-96} click="_sureRebuild" />
      </DialogFrame>
    </node>
  </node>
);
