/*
 * Sells edict levels in fixed packs, with one button and one price chip for each entry of
 * LEVELS_ON_SALE. Prices are worked out from LEVEL_PRICE when the prefab is built.
 */
import { withCommas } from '@/engine';
import { EmperorEdictBuyView } from '@/modules/emperor_edict/EmperorEdictBuyView';
import { LEVEL_PRICE, LEVELS_ON_SALE } from '@/rules/emperorEdict';
import { Chip, DialogFrame, Dim, GoldButton, Note, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Columns are counted from the second one: index 0 stands at x -180, 1 at 0 and 2 at 180. The row
 * is thus centred for three packs; another number needs a new offset.
 */
const COLUMN = 180;

/**
 * The root starts inactive, because the edict view holds this dialog as a child from the start.
 */
export default (
  <node name="emperor_edict_buy_view" size="full" active={false}>
    <EmperorEdictBuyView />
    <Dim />
    <DialogFrame name="panel" size={[620, 300]} title="购买等级">
      <Note text="多升几级，诏书上的赏赐早些到手" size={20} y={72} />
      {LEVELS_ON_SALE.map((levels, index) => (
        <>
          <GoldButton
            name={`lv${levels}`}
            label="name"
            text={`${levels}级`}
            size={[156, 62]}
            x={(index - 1) * COLUMN}
            y={8}
          />
          <Chip size={[130, 36]} x={(index - 1) * COLUMN} y={-62}>
            <Pic path="images/common/icon/res_2" size={[34, 34]} x={-42} />
            <Value text={withCommas(levels * LEVEL_PRICE)} size={22} x={16} />
          </Chip>
        </>
      ))}
    </DialogFrame>
  </node>
);
