import { Align, Animator, BlockInput, Button, Picture, type PrefabHandler } from '@/engine';
import { MansionHorse } from '@/modules/main_city/MansionHorse';
import { MansionUI } from '@/modules/main_city/MansionUI';
import { CloseButton, NamePlate, Part, RedDot, RoundButton, Text } from '@/theme';

/** Where each horse stands, how large it is, and which way it looks. Wide and narrow windows cut the edges off. */
const HORSES = [
  [-390, -122, 0.44, 1],
  [-240, -130, 0.44, -1],
  [-100, -122, 0.44, 1],
  [-230, -216, 0.54, 1],
  [-60, -222, 0.54, -1],
  [110, -212, 0.54, -1],
] as const;

interface BuildingProps {
  name: string;
  text: string;
  /** The building's picture. */
  building: string;
  x: number;
  y: number;
  scale?: number;
  /** How far below the middle the building ends. */
  foot?: number;
  click: PrefabHandler;
  active?: boolean;
}

function Building({
  name,
  text,
  building,
  x,
  y,
  scale = 1,
  foot = 94,
  click,
  active = true,
}: BuildingProps) {
  return (
    <node name={name} size={[260, 2 * foot + 30]} x={x} y={y} active={active}>
      <node name="picture" scale={scale} y={20}>
        <Picture path={`images/modules/main_city/spring/${building}_1`} />
      </node>
      <NamePlate text={text} y={-foot} />
      <RedDot x={40} y={14 - foot} active={false} />
      <Button click={click} />
    </node>
  );
}

export default (
  <node name="mansion_view" size="full">
    <MansionUI _horses={HORSES.map((_, index) => `mainBg/horse${index + 1}`)} />
    <node name="mainBg" size={[1280, 720]}>
      <BlockInput />
      <node name="picture" size={[1280, 720]}>
        <Picture sizing="custom" path="images/battle_bg/river" />
      </node>
      <Building
        name="btnWife"
        text="夫人"
        building="main_city"
        x={230}
        y={90}
        foot={140}
        active={false}
        click="onFamily:CONFIDANT_WIFE_VIEW"
      />
      <Building
        name="btnConfidant"
        text="红颜"
        building="mansion"
        x={-70}
        y={70}
        scale={1.2}
        foot={134}
        click="onFamily:CONFIDANT_VIEW"
      />
      <Building
        name="btnHorse"
        text="马厩"
        building="house"
        x={-350}
        y={40}
        scale={1.35}
        foot={88}
        click="onHorse"
      />
      <Building
        name="btnSchool"
        text="学堂"
        building="house"
        x={410}
        y={-120}
        scale={1.25}
        active={false}
        click="onFamily:CHILD_SCHOOL_VIEW"
      />
      {HORSES.map(([x, y, size, side], index) => (
        <node name={`horse${index + 1}`} x={x} y={y} scale={[size * side, size]}>
          <Animator />
          <MansionHorse />
        </node>
      ))}
      <Part part="ui/kit/plate" name="horseLock" size={[170, 44]} x={-350} y={-48}>
        <Part part="ui/kit/padlock" scale={0.8} x={-62} />
        <Text name="lockLb" x={14} />
      </Part>
    </node>
    <CloseButton name="btnBack" click="onMenu">
      <Align right={12} top={7} />
    </CloseButton>
    <RoundButton name="btnDesc" icon="帮助" colour="green" caption="说明" click="onMenu">
      <Align right={13} top={76} />
    </RoundButton>
    <RoundButton name="btnChat" icon="聊天" caption="#2917#" click="onMenu">
      <Align left={24} bottom={44} />
    </RoundButton>
  </node>
);
