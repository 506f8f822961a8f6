/*
 * Lays out the dialog of a city: a view of its wall in a frame, then a line of facts, then the
 * orders the player can give. Facts and Orders are split off to keep the panel readable and are
 * used once each. The frame comes after the wall view at the same centre, so that it covers the
 * view's edges, and the defence plate comes after both to stay visible on top.
 */
import { Layout, Picture, type PrefabContent } from '@/engine';
import { CityOrders } from '@/modules/new_world/city/CityOrders';
import { CityWallView } from '@/modules/new_world/city/CityWallView';
import { NewWorldCityInfoUI } from '@/modules/new_world/city/NewWorldCityInfoUI';
import {
  Bar,
  BarText,
  DialogFrame,
  Dim,
  Divider,
  INK,
  Note,
  Part,
  Plate,
  Rich,
  RoundButton,
  Text,
  Title,
} from '@/theme';
import type { RoundColour } from '@/theme/kit';

/** Flags by country id. */
const FLAGS = ['d696', 'd698', 'd697'];

/**
 * A fragment, so these nodes become direct children of the panel, with no node of their own in the
 * path. The armyInfo row has width 0 and its anchor at the left, so it grows rightwards from x
 * -334 as the name gets longer and never pushes into the flag, whose right edge is at -345.
 */
const Facts = () => (
  <>
    <node name="countryIcon" size={[34, 44]} x={-362} y={-78}>
      <Picture sizing="custom" />
    </node>
    <node name="armyInfo" size={[0, 34]} anchor={[0, 0.5]} x={-334} y={-80}>
      <Layout type="horizontal" fits spacing={12} />
      <Title name="armyNameLb" text="--" size={32} align="left" />
      <RoundButton name="captureInfoBtn" radius={17} icon="查看" click="onCaptureInfo" />
    </node>
    <Rich
      name="defendArmyLb"
      text="驻军0人"
      size={20}
      color={INK.gold}
      align="left"
      x={-112}
      y={-80}
    />
    <Note name="warTipsLb" text="#newWorld.city.tips#" align="left" x={-370} y={-136} />
    <node name="developBar" x={140} y={-80}>
      <Note text="#newWorld.city.develop#" align="right" x={-98} />
      <Bar name="progressBar" width={180} height={26}>
        <BarText name="pgVal" />
      </Bar>
      <Part part="ui/kit/star" name="fullIcon" size={[28, 28]} x={106} />
    </node>
  </>
);

/**
 * Shared by the small and the big buttons, but Great reads just name, text and sign; a colour,
 * click or children given to it would be dropped. The sign may be left out when the picture comes
 * as a child, as with watchBtn.
 */
interface OrderProps {
  name: string;
  text: string;
  sign?: string;
  colour?: RoundColour;
  click?: string;
  children?: PrefabContent;
}

/**
 * Renames text and sign to the caption and icon of RoundButton. Name, click and children pass
 * through in rest.
 */
const Order = ({ text, sign, colour = 'bronze', ...rest }: OrderProps) => (
  <RoundButton colour={colour} radius={30} icon={sign} caption={text} {...rest} />
);

/**
 * The big buttons share one spot and one handler, onFight. Two shown at once would cover each
 * other, so attackBtn and defendBtn are alternatives.
 */
const Great = ({ name, text, sign }: OrderProps) => (
  <RoundButton
    name={name}
    radius={74}
    icon={sign}
    caption={text}
    click="onFight"
    x={304}
    y={-162}
  />
);

/**
 * The row starts at x -370 and grows to the right. Six buttons 60 wide with gaps of 36 end at 170,
 * short of the big button, whose left edge is at 304 - 74 = 230.
 */
const Orders = () => (
  <node name="orders">
    <CityOrders />
    <node name="row" size={[0, 60]} anchor={[0, 0.5]} x={-370} y={-184}>
      <Layout type="horizontal" fits spacing={36} />
      <Order name="watchBtn" text="观战" colour="blue" click="onWatch">
        <Part part="ui/kit/eyeOpen" size={[38, 32]} />
      </Order>
      <Order name="assembleBtn" text="集结" sign="旗" colour="red" click="onAssemble">
        <Plate name="countBg" size={[70, 26]} y={32}>
          <Text name="timeCount" size={18} />
        </Plate>
      </Order>
      <Order name="toCityBtn" text="前往" sign="compass" click="onToCity" />
      <Order name="moveInBtn" text="入驻" sign="营" click="onMoveIn" />
      <Order name="spyBtn" text="刺探" sign="间谍" colour="purple" click="onSpy" />
      <Order name="patrolBtn" text="巡查" sign="侦查" colour="purple" click="onPatrol" />
      <Order name="transportBtn" text="运输" sign="粮草" />
    </node>
    <Great name="attackBtn" text="攻打" sign="征战" />
    <Great name="defendBtn" text="防守" sign="盾" />
  </node>
);

export default (
  <node name="new_world_city_info_ui" size="full">
    <NewWorldCityInfoUI _countryFrames={FLAGS.map((flag) => `ui/arena/${flag}`)} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[820, 548]}
      y={-12}
      titleName="cityNameLb"
      close="btnClose"
      onClose="disposeSelf"
    >
      <CityWallView name="view" y={106} />
      <Part part="ui/kit/pictureFrame" name="frame" size={[796, 302]} y={106} />
      <Plate name="defendBar" size={[206, 32]} x={-240} y={26}>
        <Rich name="defLb" size={20} />
      </Plate>
      <Facts />
      <Divider width={560} x={-94} y={-116} />
      <Orders />
    </DialogFrame>
  </node>
);
