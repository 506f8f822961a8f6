/*
 * Builds the page from which a caravan is sent out and its finds are listed. Four businessmen
 * stand beside the cart, the results panel collects lines made from the company_dispatch_item
 * prefab, and the board below holds the refresh, one-key and dispatch buttons. The latter two each
 * carry a RequestRun, while refresh has none.
 */
import { onPage } from '@/core/common/onPage';
import { Picture } from '@/engine';
import { Caravan } from '@/modules/etched_house/Caravan';
import { CompanyTravelView } from '@/modules/etched_house/CompanyTravelView';
import { EtchedPage } from '@/modules/etched_house/EtchedPage';
import { RequestRun } from '@/modules/etched_house/RequestRun';
import {
  GoldButton,
  GreenButton,
  Heading,
  Note,
  Panel,
  Plate,
  Rich,
  ScrollArea,
  Text,
} from '@/theme';
import line from './company_dispatch_item';

/**
 * Joined directly to picture names, so the trailing slash is needed.
 */
const SCENE = 'ui/scenes/caravan/';
/**
 * The length sets how many figures are made, and the index also picks the picture, man/0 to man/3.
 * Each figure draws its picture twice, tinted dark as the shade and in full colour as the
 * checkmark. The 1.5 in their x centres four of them, at -256.5, -85.5, 85.5 and 256.5.
 */
const MEN = ['#2646#', '#2647#', '#2648#', '#2649#'];

/** Businessman, who is dark until he comes along. */
const Businessman = ({ index }: { index: number }) => (
  <node name={`toggle${index}`} size={[160, 270]} x={171 * (index - 1.5)}>
    <node name="shade" size={[190, 270]} color={0x3a2c28} opacity={215}>
      <Picture sizing="custom" path={`${SCENE}man/${index}`} />
    </node>
    <node name="checkmark" size={[190, 270]}>
      <Picture sizing="custom" path={`${SCENE}man/${index}`} />
    </node>
    <Plate size={[104, 34]} y={-128}>
      <Text text={MEN[index]} size={22} />
    </Plate>
  </node>
);

/**
 * The results hint lies over the list area, so it would cover lines if left on beside them. On the
 * board, lbLeft is right-aligned at 336 and grows leftwards, which keeps it 24 clear of the
 * dispatch button's left edge at 360.
 */
export default (
  <EtchedPage name="CompanyTravelUI" scene={`${SCENE}road`}>
    <CompanyTravelView _itemPrefab={line} />
    <node name="caravan" {...onPage(848, 500)}>
      <Caravan />
      <node name="cart">
        <node name="wagon" size={[250, 150]}>
          <Picture sizing="custom" path={`${SCENE}wagon`} />
          <node name="goods" size={[96, 64]} x={-64} y={33} active={false}>
            <Picture sizing="custom" path={`${SCENE}goods`} />
          </node>
        </node>
      </node>
    </node>
    <node name="midNode" {...onPage(372, 448)}>
      {MEN.map((_, index) => (
        <Businessman index={index} />
      ))}
    </node>
    <Panel name="results" size={[286, 464]} {...onPage(1121, 354)}>
      <Heading text="#etched.found#" width={258} y={202} />
      <ScrollArea name="list" size={[262, 384]} spacing={6} y={-16} />
      <Note name="hint" text="#etched.noJourney#" width={220} lineHeight={30} y={20} />
    </Panel>
    <Panel name="board" size={[1248, 108]} {...onPage(640, 655)}>
      <Rich name="lbTip2" size={22} align="left" x={-594} y={0} />
      <GreenButton
        name="btnRefresh"
        text="#etched.refresh#"
        size={[150, 62]}
        click="onRefresh"
        x={-166}
      />
      <GreenButton
        name="btnOneKey"
        label="lb"
        text="#dialog.travel.text17#"
        size={[170, 62]}
        click="onOneKey"
        x={4}
      >
        <RequestRun />
      </GreenButton>
      <Text name="lbLeft" size={22} align="right" x={336} />
      <GoldButton
        name="btnDispatch"
        label="lb"
        text="#dialog.travel.text3#"
        size={[236, 70]}
        click="onDispatch"
        x={478}
      >
        <RequestRun />
      </GoldButton>
    </Panel>
  </EtchedPage>
);
