/*
 * Lays out the page for giving an amount to one of several affairs. A row of cards picks the
 * affair, a title and a description explain it, and the amount can be set by step buttons, by the
 * slider or by typing. These inputs stand for the same number, so NationPolicyAffairs has to keep
 * them in step before onGive uses it.
 */
import { onScreen } from '@/core/common/onScreen';
import { Layout } from '@/engine';
import { NationPolicyAffairs } from '@/modules/nation/NationPolicyAffairs';
import { GoldButton, Heading, InputBox, SliderBar, StepButton, Text } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './NationPolicyAffairsItem';

/**
 * Four cards fill itemLayout exactly: 4 * 136 + 3 * 18 = 598. Handlers are given as strings, so a
 * method and its string must be renamed together.
 */
export default (
  <node name="NationPolicyAffairs">
    <NationPolicyAffairs _item={item} />
    <node name="bg">
      <node name="itemLayout" size={[598, 164]} {...onScreen(471, 600)}>
        <Layout type="horizontal" spacing={18} />
      </node>
      <Heading width={430} {...onScreen(1034, 530)} />
      <Text name="descTitle" size={22} align="left" {...onScreen(836, 530)} />
      <Text name="desc" align="left" width={404} shrink {...onScreen(836, 566)} />
      <node name="slider" {...onScreen(1032, 610)}>
        <StepButton name="reduce" part="stepMinus" click="onReduce" x={-186} />
        <SliderBar name="progressBar" width={318} slide="onSlide" />
        <StepButton name="add" part="stepPlus" click="onAdd" x={188} />
      </node>
      <InputBox
        name="editbox"
        kind="number"
        maxLength={15}
        align="center"
        placeholder="#1077#"
        ended="onEdited"
        size={[212, 48]}
        {...onScreen(932, 664)}
      />
      <Pic path="images/common/icon/res_1" size={[38, 38]} {...onScreen(852, 662)} />
      <GoldButton
        name="btnGive"
        text="#2393#"
        size={[186, 56]}
        click="onGive"
        {...onScreen(1146, 664)}
      />
    </node>
  </node>
);
