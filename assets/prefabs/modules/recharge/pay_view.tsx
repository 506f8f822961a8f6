/*
 * Builds a full page with a progress band on top, a paged list of privileges at the left and a
 * gift with its rewards and price at the right. The prefabs for privilege rows and rewards are
 * handed to PayView, and both scroll areas start without children. Buttons name their handlers as
 * strings, so a handler and its string have to be renamed together.
 */
import rewardItem from '@assets/prefabs/modules/common_ui/reward_item_ui';
import { CommonHead } from '@/core/common/CommonHead';
import { BlockInput, Layout, Picture } from '@/engine';
import { PayView } from '@/modules/recharge/PayView';
import {
  ArrowButton,
  Bar,
  BarText,
  GoldButton,
  Heading,
  INK,
  Note,
  Part,
  RedButton,
  Rich,
  ScrollArea,
  Stamp,
  Text,
  Title,
  Value,
  Well,
  WindowFrame,
  WindowGround,
} from '@/theme';
import privilege from './pay_item_ui';

/**
 * Price rows need the picture at a fixed size, so the outer node sets 28 by 28 and the picture
 * fills it with custom sizing.
 */
const Ingot = () => (
  <node size={[28, 28]}>
    <Picture sizing="custom" path="ui/sign/gold" />
  </node>
);

/**
 * The top well spans x = -612 to 612, and the two lower wells cover the same span with a gap of 12
 * between 178 and 190. The cost rows have width 0 and a left anchor, so their fitting layouts grow
 * to the right from x = -190. buyNode and the buyed stamp both lie at y = -236 and are thus
 * alternatives. The previous arrow is the same art mirrored by a negative x scale.
 */
export default (
  <node name="pay_view" size="full">
    <PayView _prefabItem={privilege} _prefabRewardItem={rewardItem} />
    <BlockInput />
    <WindowGround />
    <WindowFrame name="frame" size={[1256, 644]} y={-30}>
      <Well size={[1224, 120]} y={246} />
      <Part part="ui/kit/roundLarge" name="badge" x={-546} y={246} scale={0.9}>
        <Title text="VIP" size={26} y={24} />
        <Title name="lblCurVip" size={46} y={-14} />
      </Part>
      <Rich name="lblNextVip" size={22} align="left" x={-470} y={270} />
      <Bar name="progressBarNextLvl" width={800} height={20} x={-70} y={226} />
      <BarText name="lab_pay_info" x={-70} y={226} />
      <Stamp name="full" text="已满" x={270} y={258} active={false} />
      <GoldButton name="btnPay" text="#60300#" size={[180, 58]} click="_goToPay" x={490} y={246} />

      <Well size={[790, 480]} x={-217} y={-66} />
      <Heading label="lblVipRight" width={762} x={-217} y={146} />
      <ArrowButton name="btnPre" scale={[-0.8, 0.8]} click="_previousPage" x={96} y={146} />
      <ArrowButton name="btnNext" scale={0.8} click="_nextPage" x={146} y={146} />
      <ScrollArea name="svPrivileges" size={[752, 410]} layout="rows" x={-217} y={-86} />

      <Well size={[422, 480]} x={401} y={-66} />
      <Heading label="lblGiftTitle" width={398} x={401} y={146} />
      <Note name="noGift" text="#vippay.gift.none#" size={22} align="left" x={216} y={146} />
      <node name="gift" x={401}>
        <ScrollArea name="svRewards" size={[400, 272]} y={-18} />
        <node name="buyNode" y={-236}>
          <node name="node_original_cost" size={[0, 30]} anchor={[0, 0.5]} x={-190} y={24}>
            <Layout type="horizontal" fits spacing={8} />
            <Note text="原价" />
            <Ingot />
            <Text name="original_cost" color={INK.dim} />
          </node>
          <node name="node_now_cost" size={[0, 30]} anchor={[0, 0.5]} x={-190} y={-18}>
            <Layout type="horizontal" fits spacing={8} />
            <Note text="现价" />
            <Ingot />
            <Value name="now_cost" size={24} />
          </node>
          <RedButton name="btnBuyGift" text="#60304#" size={[150, 54]} click="_buyGift" x={110} />
        </node>
        <Stamp name="buyed" text="已购买" size={[120, 48]} y={-236} />
      </node>
    </WindowFrame>
    <CommonHead title="特 权" />
  </node>
);
