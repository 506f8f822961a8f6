import { ConfidantFamousPanel } from '@/modules/confidant/gift/ConfidantFamousPanel';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  HeadFrame,
  INK,
  ItemFrame,
  Quiet,
  ScrollArea,
  Text,
  Well,
} from '@/theme';
import item from './ConfidantFamousPanelItem';

/** Choice of a gift for a lady who knows the player. */
export default (
  <node name="confidant_famous_panel" size="full">
    <ConfidantFamousPanel _itemPrefab={item} />
    <Dim />
    <DialogFrame
      name="frame"
      size={[920, 580]}
      y={-14}
      title="#3333#"
      titleName="lbTitle"
      close="closeBtn"
      onClose="disposeSelf"
    >
      <HeadFrame name="headSpr" size={128} quality={6} x={-312} y={160} />
      <Text name="nameLb" size={24} width={220} shrink x={-312} y={74} />
      <Well size={[230, 236]} x={-312} y={-74} />
      <node name="itemBg" x={-312} y={-74}>
        <ItemFrame name="itemSpr" size={96} quality={4} y={44} />
        <Text name="itemName" size={22} width={210} shrink y={-36} />
        <Text name="itemEff" color={INK.gold} width={210} shrink y={-72} />
      </node>
      <Well size={[590, 416]} x={126} y={16} />
      <ScrollArea name="scroll" size={[558, 396]} layout="rows" spacing={4} x={126} y={16} />
      <Quiet
        name="empty"
        text="#confidant.gift.none#"
        way="#confidant.gift.where#"
        click="onWhere"
        scale={0.57}
        x={126}
        y={30}
      />
      <GreenButton
        name="oneKeySendBtn"
        text="#3540#"
        size={[180, 58]}
        click="onOneKeySend"
        x={26}
        y={-232}
      />
      <GoldButton name="sendBtn" text="#3335#" size={[180, 58]} click="onSend" x={226} y={-232} />
    </DialogFrame>
  </node>
);
