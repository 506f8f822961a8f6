/*
 * Presents one country with its lord, flag and generals, and lets the player name their own lord
 * and create the role. The country's parts are left blank for CountryShowView to fill, while the
 * panel supplies the headings, the name box and the buttons for a random name, going back and
 * creating.
 */
import { BlockInput, Layout, Picture } from '@/engine';
import { CountryShowView } from '@/modules/login/CountryShowView';
import { CountryGlow, LordPortrait } from '@/modules/login/LordPortrait';
import {
  Appear,
  GreenButton,
  Heading,
  InputBox,
  Note,
  Part,
  RedButton,
  RoundButton,
  Title,
  WindowGround,
} from '@/theme';
import heroHead from './hero_head';

/**
 * The flag's Picture has no path and general_list has no heads, because both depend on the
 * country; the view receives the head prefab as _heroHead. The name box takes at most 12
 * characters.
 */
export default (
  <node name="country_show_view" size="full">
    <CountryShowView _heroHead={heroHead} />
    <BlockInput />
    <WindowGround />
    <CountryGlow />
    <LordPortrait x={-400} />
    <Part part="ui/kit/panelFretted" name="panel" size={[744, 626]} x={226}>
      <Appear way="rise" />
      <node name="flag" size={[84, 112]} x={-268} y={230}>
        <Picture sizing="custom" />
      </node>
      <Title name="country_name" size={52} align="left" x={-204} y={250} />
      <Note name="country_line" size={20} align="left" x={-204} y={202} />
      <Heading text="同行武将" width={690} y={140} />
      <node name="general_list" size={[0, 100]} y={58}>
        <Layout type="horizontal" fits spacing={8} />
      </node>
      <Note name="say" size={20} y={-50} />
      <Heading text="主公大名" width={690} y={-98} />
      <InputBox
        name="name_editbox"
        align="center"
        maxLength={12}
        size={[400, 52]}
        x={-36}
        y={-156}
      />
      <RoundButton name="btn_rand" icon="dice" radius={28} x={204} y={-156} click="onRandName" />
      <GreenButton name="btn_back" text="返回" size={[160, 64]} x={-150} y={-242} click="onClose" />
      <RedButton
        name="btn_create"
        text="开创基业"
        size={[240, 72]}
        x={96}
        y={-242}
        click="onCreate"
      />
    </Part>
  </node>
);
