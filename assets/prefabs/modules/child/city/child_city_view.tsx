/*
 * Composes the full-screen town: the painting with a plate for each affair, a bar for year and
 * quarter at the upper left, the achievements at the right and the action bar and buttons along
 * the lower edge. The main component gets the plates and the quarter dots as paths built from the
 * same lists that name the nodes. A list entry therefore changes path and node together, but
 * renaming mainBg, painting, town or topBar also requires changing the paths. The clouds stand
 * outside mainBg and after it, so they are not part of the group they cover.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput } from '@/engine';
import { AffairPlate } from '@/modules/child/city/AffairPlate';
import { ChildCityAchievePanel } from '@/modules/child/city/ChildCityAchievePanel';
import { ChildCityUI } from '@/modules/child/city/ChildCityUI';
import { CityClouds } from '@/modules/child/city/CityClouds';
import { TownGround } from '@/modules/child/city/TownGround';
import { Kid } from '@/modules/child/Kid';
import {
  Bar,
  GoldButton,
  Heading,
  INK,
  LowerEdge,
  Part,
  Plate,
  RoundButton,
  ScrollArea,
  Text,
  Tooltip,
  Value,
} from '@/theme';
import { FitAround } from '@/theme/FitAround';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import achievement from './ChildCityAchieveItem';

/** Affairs in their order: sign, colour of its disc, name and place in the town. */
const AFFAIRS = [
  ['security', 'tongshuai', 'red', '治安', 352, 350],
  ['business', 'coins', 'bronze', '商业', 724, 432],
  ['farm', 'wheat', 'green', '农业', 846, 560],
  ['defence', '城防', 'purple', '城防', 322, 506],
  ['military', 'swords', 'blue', '军事', 178, 410],
  ['news', 'spy', 'dark', '情报', 872, 390],
] as const;
/**
 * Indexes 0 to 7, used once for the paths given to the main component and once for the dots
 * themselves, so that both have the same count and order. The dots are 16 wide and 18 apart, which
 * leaves gaps of 2: the first is at x -28 and the last at -28 + 7 * 18 = 98. The plate behind them
 * ends at x 127, so there is room for one more dot at 116, while a tenth at 134 would stick out.
 */
const QUARTERS = Array.from({ length: 8 }, (_, index) => index);
/** Height of the boards at the lower edge of the window. */
const LOW = 662;

/** Number of remaining actions, on the upper edge of a button. */
const Left = (place: Place) => (
  <>
    <Plate size={[66, 28]} {...place}>
      <FitAround around="timesLb" room={20} />
    </Plate>
    <Text name="timesLb" size={19} color={INK.gold} {...place} />
  </>
);

/** Town that a child governs, with a plate for the value of each affair. */
export default (
  <node name="child_city_view" size="full">
    <ChildCityUI
      _plates={AFFAIRS.map(([name]) => `mainBg/painting/town/${name}`)}
      _quarterDots={QUARTERS.map((index) => `mainBg/topBar/quarter${index}`)}
    />
    <BlockInput />
    <node name="mainBg" size="full">
      <node name="painting" size={[1600, 900]}>
        <TownGround name="town">
          <Pic
            path="ui/scenes/marks/ring/gold"
            size={[104, 38]}
            opacity={150}
            {...onScreen(478, 391)}
          />
          <Kid scale={0.3} {...onScreen(478, 390)} />
          {AFFAIRS.map(([name, sign, colour, caption, x, y]) => (
            <node name={name} size={[146, 48]} {...onScreen(x, y)}>
              <AffairPlate />
              <Plate size={[126, 32]} x={10} />
              <Part part={`ui/kit/rounds/${colour}`} size={[42, 42]} x={-54}>
                <Pic path={`ui/sign/${sign}`} size={[27, 27]} />
              </Part>
              <Text text={caption} size={19} align="left" x={-28} />
              <Value name="value" align="right" x={66} />
            </node>
          ))}
        </TownGround>
      </node>
      <node name="headNode" size="full">
        <CommonHead />
      </node>
      <node name="topBar" size={[252, 92]} {...onScreen(142, 110)}>
        <Align left={16} top={64} />
        <Plate size={[214, 58]} x={20} y={2} />
        <Pic name="quarterIcon" path="" size={[92, 92]} x={-84} />
        <Text name="year" size={22} color={INK.gold} align="left" x={-34} y={12} />
        {QUARTERS.map((index) => (
          <Pic name={`quarter${index}`} path="" size={[16, 16]} x={-28 + index * 18} y={-12} />
        ))}
      </node>
      <Part
        part="ui/kit/panelPlain"
        name="ChildCityAchievePanel"
        size={[270, 560]}
        {...onScreen(1137, 356)}
      >
        <ChildCityAchievePanel _itemPfb={achievement} />
        <Align right={8} />
        <Heading text="#776#" width={236} y={246} />
        <ScrollArea name="scroll" size={[244, 486]} spacing={7} padding={2} y={-20} />
      </Part>
      <LowerEdge radius={72} y={-290} />
      <node name="actionBar" {...onScreen(338, 694)}>
        <Bar name="bar" width={262} />
        <Text text="#6546#" size={19} color={INK.gold} align="left" x={-130} y={24} />
        <Text name="val" size={20} align="right" x={130} y={24} />
      </node>
      <node name="bottomBar">
        <RoundButton
          name="descBtn"
          colour="bronze"
          icon="help"
          caption="#3339#"
          click="onDesc"
          {...onScreen(56, LOW)}
        />
        <RoundButton
          name="backHomeBtn"
          colour="green"
          icon="mansion"
          caption="#child.city.home#"
          click="_doBackHome"
          {...onScreen(136, LOW)}
        />
        <RoundButton
          name="interiorBtn"
          radius={58}
          icon="scroll"
          caption="#6671#"
          click="onInterior"
          {...onScreen(640, 650)}
        />
        <RoundButton
          name="treasureBtn"
          colour="purple"
          icon="treasure"
          caption="#6587#"
          click="onTreasure"
          {...onScreen(812, LOW)}
        >
          <Left y={34} />
        </RoundButton>
        <GoldButton
          name="nextSeasionBtn"
          size={[196, 58]}
          click="_onClickNextQuarter"
          {...onScreen(1156, 684)}
        >
          <Left x={50} y={34} />
        </GoldButton>
      </node>
      <Tooltip name="tipsNode" size={[330, 184]}>
        <Text name="strLabel" lineHeight={27} align="left" x={-146} />
      </Tooltip>
    </node>
    <CityClouds name="cloudAni" />
  </node>
);
