/*
 * Builds the recharge dialog: a ground with a host, a title and a scroll list. The list starts
 * empty, and the row prefab is handed to RechargeView.
 */
import { GiftGround } from '@/modules/daily_reward/com/GiftGround';
import { RechargeView } from '@/modules/recharge/RechargeView';
import { CloseButton, Dim, OfferTitle, ScrollArea, Well } from '@/theme';
import rechargeItem from './recharge_item';

/** The packages lie left of their merchant. */
const MIDDLE = -136;

/**
 * Rows are 576 wide in a list of 580, so they fit in one column; the well shows 8 beyond the list
 * on each side.
 */
export default (
  <node name="recharge_ui" size="full">
    <RechargeView _itemPrefab={rechargeItem} />
    <Dim name="background" />
    <node name="panel">
      <GiftGround name="ground" place="treasure" host="mizhu" gifts="fortune" />
      <OfferTitle name="lblTitle" text="#60300#" size={52} x={-424} y={202} />
      <Well size={[596, 380]} x={MIDDLE} y={-40} />
      <ScrollArea name="svListView" size={[580, 364]} x={MIDDLE} y={-40} />
      <CloseButton name="close_btn" x={430} y={234} click="onClickClose" />
    </node>
  </node>
);
