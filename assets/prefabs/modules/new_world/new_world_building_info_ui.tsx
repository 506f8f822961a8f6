/*
 * Lays out the dialog for one building: picture, flag and head on the left, facts and a
 * description on the right, a row of buttons below them. The component on the root node receives
 * the paths of the four button labels, so the names panel, rightBtns and btn_1 to btn_4 have to
 * stay in step with those paths. The facts and the green buttons come from the two lists below,
 * while the gold button is written out by itself.
 */
import { Layout, Sprite } from '@/engine';
import { NewWorldBuildingInfoUI } from '@/modules/new_world/city/NewWorldBuildingInfoUI';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  HeadFrame,
  Note,
  ON_PAPER,
  Paper,
  PictureFrame,
  Stripe,
  Text,
} from '@/theme';

/**
 * Node name and caption of each row. Row i sits at y 152 - i * 40, which gives 152, 112, 72 and
 * 32, with a stripe behind rows 0 and 2. A fifth row would reach down to -27 and run into the
 * paper, whose top edge is at -17.
 */
const FACTS = [
  ['name', '#area.mastername#'],
  ['level', '#area.citylvl#'],
  ['state', '#area.personStatus#'],
  ['protect', '#area.protectTime#'],
] as const;

/**
 * Node name and click handler. These buttons start inactive, so btn_1 is the one shown when the
 * dialog opens.
 */
const OTHERS = [
  ['btn_2', 'onMessage'],
  ['btn_3', 'onFlag'],
  ['btn_4', 'onSkin'],
] as const;

export default (
  <node name="new_world_building_info_ui" size="full">
    <NewWorldBuildingInfoUI
      _rightBtns={[1, 2, 3, 4].map((number) => `panel/rightBtns/btn_${number}/label`)}
    />
    <Dim />
    <DialogFrame
      name="panel"
      size={[900, 470]}
      title="#newWorld.house#"
      close="btnClose"
      onClose="disposeSelf"
    >
      <node name="leftBg">
        <PictureFrame
          name="land"
          picture="ui/scenes/area/view"
          size={[340, 374]}
          x={-246}
          y={-12}
        />
        <node name="house" scale={1.45} x={-246} y={-6}>
          <Sprite />
        </node>
        <node name="flag" size={[58, 70]} x={-370} y={126}>
          <Sprite sizing="custom" />
        </node>
        <HeadFrame size={92} x={-134} y={-134} />
        <node name="iconBg" size={[80, 80]} x={-134} y={-134}>
          <Sprite sizing="custom" />
        </node>
        {FACTS.map(([name, title], index) => (
          <node name={name} size={[470, 38]} x={182} y={152 - index * 40}>
            {index % 2 === 0 && <Stripe size={[470, 38]} />}
            <Note text={title} size={20} align="left" x={-222} />
            <Text name="desc" size={21} align="right" width={300} shrink x={222} />
          </node>
        ))}
        <Paper name="descNode" size={[470, 106]} x={182} y={-70}>
          <Text name="desc" size={22} width={420} lineHeight={32} {...ON_PAPER} />
        </Paper>
      </node>
      <node name="rightBtns" size={[470, 58]} x={182} y={-166}>
        <Layout type="horizontal" fits spacing={12} />
        <GoldButton name="btn_1" size={[120, 56]} click="onFirst" />
        {OTHERS.map(([name, click]) => (
          <GreenButton name={name} size={[106, 56]} click={click} active={false} />
        ))}
      </node>
    </DialogFrame>
  </node>
);
