import { CommonLongPress } from '@/core/common/CommonLongPress';
import { BlockInput, Layout, Sprite } from '@/engine';
import { BuildLevelUpView } from '@/modules/main_city/BuildLevelUpView';
import { LevelConditions } from '@/modules/main_city/LevelConditions';
import { SignButton } from '@/modules/main_city/SignButton';
import {
  Dim,
  GoldButton,
  Heading,
  INK,
  Note,
  ON_PAPER,
  Paper,
  Part,
  RedButton,
  Rich,
  Text,
  Value,
  Well,
} from '@/theme';
import frame from '../common_ui/common_first_ui_item';

const ENTRIES = [1, 2, 3, 4, 5, 6];

export default (
  <node name="build_level_up_view" size="full">
    <BuildLevelUpView _firstUIPrefab={frame} />
    <BlockInput />
    <Dim />
    <node name="bg" size={[1020, 560]} y={-14} />
    <node name="level_up" x={-268} y={-14}>
      <Well name="build_bg" size={[440, 250]} y={116}>
        <node name="build_icon">
          <Sprite />
        </node>
      </Well>
      <Value name="build_level" size={26} outline={4} align="left" x={-206} y={214} />
      <Rich
        name="build_desc"
        align="left"
        width={420}
        lineHeight={30}
        anchor={[0, 1]}
        x={-210}
        y={-24}
      />
      <Rich
        name="build_desc2"
        align="left"
        width={420}
        lineHeight={30}
        anchor={[0, 1]}
        x={-210}
        y={-92}
      />
      <Text name="next_level" color={INK.gold} align="left" width={420} shrink x={-210} y={-197} />
      <Note name="down_time_label" size={20} align="left" x={-210} y={-227} />
      <Part part="ui/kit/chip" name="time_open_bg" size={[176, 66]} x={126} y={-214} />
      <RedButton
        small
        name="time_open_btn"
        text="连升五级"
        size={[152, 46]}
        x={126}
        y={-214}
        click="onQuickOpen"
      />
    </node>
    <node name="func_bg" x={232} y={-14}>
      <Heading text="功能" width={484} y={84} />
      <node name="func" size={[484, 200]} y={-44}>
        <Layout type="rows" spacingX={112} spacingY={48} paddingLeft={55} paddingTop={14} />
        {ENTRIES.map((entry) => (
          <SignButton name={`func_btn_${entry}`} />
        ))}
      </node>
      <node name="level_up_parent" y={-206}>
        <Part part="ui/kit/chip" size={[200, 42]} x={-118}>
          <Note text="花费银两" size={18} x={-52} />
        </Part>
        <Value name="money_count" size={22} align="left" x={-124} />
        <GoldButton name="level_up_btn" text="升级" size={[180, 62]} x={110} click="onLevelUp">
          <CommonLongPress />
        </GoldButton>
      </node>
    </node>
    <Paper name="condition_ui" size={[484, 112]} x={232} y={162}>
      <LevelConditions />
      <Text
        name="copy_condition_txt"
        align="left"
        width={308}
        shrink
        x={-190}
        y={24}
        {...ON_PAPER}
      />
      <Part part="ui/kit/tick" name="check_task_icon" size={[24, 20]} x={-214} y={24} />
      <RedButton
        small
        name="goto_copy_btn"
        text="前往"
        size={[92, 42]}
        x={184}
        y={24}
        click="onGotoCopy"
      />
      <RedButton
        small
        name="goto_build_btn"
        text="前往"
        size={[92, 42]}
        x={184}
        y={-24}
        click="onGotoBuilding"
      />
      <Text
        name="build_condition_txt"
        align="left"
        width={308}
        shrink
        x={-190}
        y={-24}
        {...ON_PAPER}
      />
      <Part part="ui/kit/tick" name="check_mark_icon" size={[24, 20]} x={-214} y={-24} />
    </Paper>
    <node name="no_condition_ui" x={232} y={162}>
      <Well size={[484, 112]} />
      <Text name="need" width={460} shrink />
    </node>
  </node>
);
