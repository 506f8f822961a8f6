/*
 * Builds the dialog for founding a legion: a banner with an emblem at the left, name and
 * declaration inputs at the right, and the price with the buttons below. LegionCreateView receives
 * the emblem change, the typed name, the settings and the creation through handlers named here.
 * The declaration has no handler, so its text has to be read from the input when it is needed.
 */
import { Button } from '@/engine';
import { Banner } from '@/modules/new_world/legion/Banner';
import { Emblem } from '@/modules/new_world/legion/Emblem';
import { LegionCreateView } from '@/modules/new_world/legion/LegionCreateView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Heading,
  InputBox,
  Note,
  RoundButton,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Emblem and round button both call onChangeIcon, so a tap on either does the same. They are
 * children of the banner and grow with its scale of 1.3: the round button's radius of 18 appears
 * as 23.4, and its x of 46 puts it 59.8 right of the banner's centre. Headings and inputs share
 * the centre 126 and the width 420, so the column runs from -84 to 336, and the settings button
 * begins at its left edge, 16 - 100 = -84. The price is three separate nodes at one height, so
 * move them together.
 */
export default (
  <node name="create_legion_ui" size="full">
    <LegionCreateView />
    <Dim />
    <DialogFrame
      name="container"
      size={[760, 500]}
      title="#legion.found.title#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <node name="infoBox">
        <Banner name="banner" scale={1.3} x={-238} y={6}>
          <Emblem y={72}>
            <Button click="onChangeIcon" />
          </Emblem>
          <RoundButton
            name="btn_change_icon"
            radius={18}
            icon="刷新"
            click="onChangeIcon"
            x={46}
            y={32}
          />
        </Banner>
        <Heading label="lb_name" text="#legion.found.name#" width={420} x={126} y={178} />
        <InputBox
          name="eb_name"
          size={[420, 48]}
          placeholder="#legion.found.name.hint#"
          maxLength={11}
          changed="onName"
          x={126}
          y={132}
        />
        <Heading
          label="lb_declaration"
          text="#legion.info.declaration#"
          width={420}
          x={126}
          y={82}
        />
        <InputBox
          name="eb_declaration"
          kind="lines"
          size={[420, 104]}
          placeholder="#legion.found.words.hint#"
          maxLength={100}
          x={126}
          y={8}
        />
        <GreenButton
          small
          name="btn_setting"
          text="#legion.setting.title#"
          size={[200, 48]}
          click="onSetting"
          x={16}
          y={-82}
        />
      </node>
      <Note text="#legion.found.costs#" size={20} x={186} y={-82} />
      <Pic path="images/common/icon/res_2" size={[36, 36]} x={236} y={-82} />
      <Value name="price" size={22} align="left" x={262} y={-82} />
      <GreenButton
        name="btn_cancel"
        text="#9#"
        size={[180, 58]}
        click="disposeSelf"
        x={16}
        y={-172}
      />
      <GoldButton
        name="btn_create"
        text="#legion.found.create#"
        size={[180, 58]}
        click="onCreate"
        x={236}
        y={-172}
      />
    </DialogFrame>
  </node>
);
