import { BlockInput, Picture } from '@/engine';
import { RATES } from '@/modules/equipment/com/rates';
import { RateStep } from '@/modules/equipment/rebuild/RateStep';
import { RebuildNormalBox } from '@/modules/equipment/rebuild/RebuildNormalBox';
import {
  Chip,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Note,
  PictureFrame,
  Text,
  Value,
  Well,
} from '@/theme';

const NAMES = ['bj', 'fj', 'js'] as const;
const STEPS = [-10, -1, 1, 10];

/** A rate, what it gains or loses, and the buttons that raise it. */
const Rate = ({ index }: { index: number }) => (
  <Well name={`${NAMES[index]}Item`} size={[536, 84]} x={144} y={126 - 94 * index}>
    <RateStep />
    <Note text={`#${RATES[index].title}#`} size={22} align="left" x={-250} />
    <Text name="attr" size={26} align="right" x={-120} />
    <Text name="addText" text="+" size={24} align="left" x={-108} />
    <Text name="value" text="0" size={24} align="left" x={-90} />
    {STEPS.map((step, place) => (
      <GreenButton
        small
        name={`step_${place}`}
        text={`${step > 0 ? '+' : ''}${step}`}
        size={[66, 50]}
        x={8 + 71 * place}
        click={`btnClickCallBack:${index + 1},${step}`}
      />
    ))}
  </Well>
);

export default (
  <node name="normal_build_view" size="full">
    <RebuildNormalBox
      _items={NAMES.map((name) => `panel/${name}Item`)}
      _confirmNums={NAMES.map((name) => `confirm_box/panel/${name}/${name}_num`)}
    />
    <BlockInput />
    <Dim />
    <DialogFrame
      name="panel"
      size={[880, 470]}
      title="#smithy.way0#"
      close="exit"
      onClose="disposeSelf"
    >
      <PictureFrame
        name="place"
        size={[280, 378]}
        x={-280}
        y={-14}
        picture="ui/scenes/smithy/glow"
        pictureName="ground"
      >
        <node name="picture" size={[250, 250]}>
          <Picture sizing="custom" />
        </node>
      </PictureFrame>
      {NAMES.map((_, index) => (
        <Rate index={index} />
      ))}
      <Note name="ceiling" size={19} align="left" x={-124} y={-136} />
      <Chip name="costBg" size={[190, 40]} x={-30} y={-180}>
        <node size={[34, 34]} x={-74}>
          <Picture sizing="custom" path="images/common/icon/res_1" />
        </node>
        <Value name="value" text="0" size={22} width={130} shrink x={16} />
      </Chip>
      <GoldButton
        name="btnRebuild"
        text="#smithy.rebuild#"
        size={[230, 62]}
        click="_rebuildCallBack"
        x={290}
        y={-176}
      />
    </DialogFrame>
    <node name="confirm_box" size="full" active={false}>
      <BlockInput />
      <Dim />
      <DialogFrame name="panel" size={[520, 300]} title="#smithy.after#" close={null}>
        {NAMES.map((name, index) => (
          <Well name={name} size={[146, 92]} x={156 * (index - 1)} y={26}>
            <Note text={`#${RATES[index].title}#`} y={22} />
            <Text name={`${name}_num`} size={30} y={-14} />
          </Well>
        ))}
        <GreenButton name="btn_cancel" text="#1415#" x={-100} y={-92} click="_hideConfirmBox" />
        <GoldButton name="btn_sure" text="#8#" x={100} y={-92} click="_sureRebuild" />
      </DialogFrame>
    </node>
  </node>
);
