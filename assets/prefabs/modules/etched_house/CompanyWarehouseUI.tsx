/*
 * Builds the store of stamps, with a wide shelf at the left and a board for the chosen stamp. From
 * the board a stamp can be resolved, or stamps of one quality upgraded together.
 */
import { onPage } from '@/core/common/onPage';
import { ETCH_QUALITY } from '@/core/enum/TypeEnum';
import { StampInfo } from '@/modules/equipment/com/StampInfo';
import { CompanyWarehouseView } from '@/modules/etched_house/CompanyWarehouseView';
import { EtchedPage, Shelf, ShownStamp } from '@/modules/etched_house/EtchedPage';
import { GoldButton, GreenButton, Note, Panel } from '@/theme';
import stampItem from './company_stamp_item';

/**
 * These values end up in the click strings, so one handler, onAutoUpgrade, serves both buttons and
 * learns from its argument which quality is meant.
 */
const { ETCH, STAMP } = ETCH_QUALITY;

/**
 * The nodeInfo panel starts inactive, whereas the buttons beside it are present from the start.
 */
export default (
  <EtchedPage name="CompanyWarehouseUI">
    <CompanyWarehouseView _itemPrefab={stampItem} _listNode="stamps/list/view/content" />
    <ShownStamp />
    <Panel name="board" size={[846, 226]} {...onPage(838, 594)}>
      <StampInfo name="nodeInfo" x={-210} y={40} active={false} />
      <GreenButton
        name="btnResolve"
        text="#etched.apart#"
        size={[200, 60]}
        click="onResolve"
        x={-240}
        y={-62}
      />
      <node name="nodeList" x={200}>
        <Note text="#etched.together#" y={40} />
        <GoldButton
          name="btnStripe"
          text="#etched.allPlain#"
          size={[176, 60]}
          click={`onAutoUpgrade:${ETCH}`}
          x={-94}
          y={-62}
        />
        <GreenButton
          name="btnStamp"
          text="#etched.allEngraved#"
          size={[176, 60]}
          click={`onAutoUpgrade:${STAMP}`}
          x={94}
          y={-62}
        />
      </node>
    </Panel>
    <Shelf
      name="stamps"
      title="#smithy.stamps#"
      hint="#etched.noStamps#"
      size={[384, 588]}
      {...onPage(206, 416)}
    />
  </EtchedPage>
);
