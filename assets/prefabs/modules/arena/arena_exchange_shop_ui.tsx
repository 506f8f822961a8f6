/*
 * Exchange shop with a box for choosing an amount. MeritShopView runs the stall from the category
 * prefab, while ArmChangeConfirmView sits on the box and its buttons name handlers for stepping,
 * typing, taking the maximum, cancelling and confirming.
 */
import { onPage } from '@/core/common/onPage';
import { BlockInput } from '@/engine';
import { ArmChangeConfirmView } from '@/modules/arena/shop/ArmChangeConfirmView';
import { ExchangeStall } from '@/modules/arena/shop/ExchangeStall';
import { MeritShopView } from '@/modules/arena/shop/MeritShopView';
import { DialogFrame, GoldButton, GreenButton, InputBox, Part, Rich, StepButton } from '@/theme';
import category from './arena_shop_category';

/**
 * BlockInput keeps taps on the open box from reaching the stall beneath it. The stepper is centred
 * at -45 to make room for the max button on its right: the input spans -110 to 20 and max spans 83
 * to 167 within the dialog.
 */
export default (
  <ExchangeStall
    name="arena_exchange_shop_ui"
    keeper="xunyu"
    greeting="arena.shop.merit.greeting"
    tag="silver"
  >
    <MeritShopView _categoryPrefab={category} />
    <node name="exchange_box_ui" size={[1600, 900]} {...onPage(640, 360)}>
      <ArmChangeConfirmView />
      <BlockInput />
      <Part part="ui/kit/dim" size={[1600, 900]} />
      <DialogFrame name="bg" size={[620, 330]} title="#5566#" close={null}>
        <node name="stepper" x={-45} y={66}>
          <StepButton name="dec" part="stepMinus" click="onReduce" x={-95} />
          <InputBox
            name="num_editbox"
            kind="number"
            align="center"
            size={[130, 44]}
            changed="onTextChange"
          />
          <StepButton name="add" part="stepPlus" click="onAdd" x={95} />
          <GreenButton small name="max" text="#2071#" size={[84, 44]} click="onMax" x={170} />
        </node>
        <Rich name="tips" width={540} y={-12} />
        <GreenButton name="cancel" text="#9#" size={[180, 58]} click="cancel" x={-128} y={-98} />
        <GoldButton name="confirm" text="#8#" size={[180, 58]} click="confirm" x={128} y={-98} />
      </DialogFrame>
    </node>
  </ExchangeStall>
);
