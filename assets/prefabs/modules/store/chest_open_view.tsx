/*
 * Stages the opening of a chest, with ChestOpenView on the root. A tap on the dimmed background
 * goes to onTap, and pressScale 1 keeps that full-screen surface from shrinking.
 */
import { onScreen } from '@/core/common/onScreen';
import { Button, Sprite } from '@/engine';
import { ChestOpenView } from '@/modules/store/ChestOpenView';
import { Dim, Glory, Stroke, TapToGoOn } from '@/theme';
import giftItem from './gift_item';
import storeRight from './store_right';

/**
 * glow starts transparent and small behind the chest, at the same point; hint and detail start
 * inactive. goods is an empty anchor for gifts.
 */
export default (
  <node name="chest_open_view" size="full">
    <ChestOpenView _giftItem={giftItem} />
    <Dim name="mask">
      <Button click="onTap" pressScale={1} />
    </Dim>
    <Glory name="glow" opacity={0} scale={0.62} {...onScreen(640, 180)} />
    <node name="chest" size={[250, 250]} {...onScreen(640, 180)}>
      <Sprite sizing="custom" />
    </node>
    <Stroke name="title" size={48} {...onScreen(652, 344)} />
    <node name="goods" {...onScreen(640, 452)} />
    <TapToGoOn name="hint" text="#store.chest.done#" active={false} {...onScreen(640, 696)} />
    <node name="detail" x={470} y={-40} active={false}>
      {storeRight}
    </node>
  </node>
);
