/*
 * Lays out the skin screen with a scrolling list of groups on the left, the soldier standing in
 * the middle and the chosen skin's name, description and rates on the right. GeneralSkinUI
 * receives the group prefab, and the groups in turn carry the prefab of their cells.
 */
import { BlockInput } from '@/engine';
import { GeneralSkinUI } from '@/modules/general/arm/GeneralSkinUI';
import { MusterGround } from '@/modules/general/arm/MusterGround';
import { RateRows } from '@/modules/general/arm/RateRows';
import { StandingSoldier } from '@/modules/general/arm/StandingSoldier';
import { GoldButton, HeadBar, Note, Panel, ScrollArea, Text, Title } from '@/theme';
import groupItem from './GeneralSkinGroupItem';

/** Position of the soldier. */
const STAGE = 60;
/**
 * Centre of the right column, shared by its panel, texts, rates and the button below, so the
 * column moves as one.
 */
const VALUES = 440;

/**
 * activeBtn and missing occupy the same place and both start hidden, so they are alternatives:
 * either the skin can be put on, or the note says how to get it. The list is 436 wide, enough for
 * two groups of 212 with the spacing of 6, 430 together. The figure stands about midway between
 * the left panel's edge at -153 and the right panel's edge at 270.
 */
export default (
  <node name="general_skin_list_view" size="full">
    <GeneralSkinUI _groupPrefab={groupItem} />
    <BlockInput />
    <MusterGround />
    <node name="root" size="full">
      <StandingSoldier name="figure" x={STAGE} y={-230} scale={1.32} active={false} />
      <Panel size={[470, 622]} x={-388} y={-32} />
      <ScrollArea name="listSv" size={[436, 576]} layout="rows" spacing={6} x={-388} y={-32} />
      <Panel size={[340, 430]} x={VALUES} y={34} />
      <Title name="name" size={36} width={290} x={VALUES} y={204} />
      <Text name="desc" width={290} lineHeight={30} x={VALUES} y={140} />
      <node name="infoNode" x={VALUES} y={66}>
        <RateRows columns={1} width={290} step={34} number="value" grade="score" />
      </node>
      <GoldButton
        name="activeBtn"
        label="Label"
        text="#skin.text7#"
        size={[220, 62]}
        x={VALUES}
        y={-226}
        click="_activeClickEvent"
        active={false}
      />
      <node name="missing" x={VALUES} y={-226} active={false}>
        <Panel size={[300, 62]} />
        <Note text="重置兵种或开启战装匣可得" />
      </node>
      <HeadBar title="战装" close="backBtn" onClose="disposeSelf" y={330} />
    </node>
  </node>
);
