/*
 * Tests whether a wish for an elite force can be fulfilled, lets the player confirm it and then
 * sends the request. Winning, training and resetting look at their conditions first, and the
 * message box opens only when these hold. The three requests share `refusedByForces`, so a refusal
 * ends with loading the forces again. Gold, books and forces are not changed here.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { announce } from '@/core/common/announce';
import { ask } from '@/core/common/ask';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ViewModule } from '@/core/enum/ViewModule';
import { Protocol } from '@/network/protocol/Protocol';
import { MATERIAL_COST_IDENT, MAX_LEVEL_UP_LVL } from '@/rules/eliteForces';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { captainOf } from './MusteredForce';
import { priceOfStep } from './priceOfStep';

/** A server that cannot do something tells how the forces are, or nothing; then it is asked. */
export const refusedByForces = {
  refusal: Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST,
  // The forces are loaded again in either case, as the player may be looking at an old state; the
  // warning is added only when the refusal is certain.
  onRefusal: (isCertain: boolean) => {
    if (isCertain) {
      warn('server.changed');
    }
    Account.get().role.command.loadForces();
  },
};

/** Wins a force of another country for the player. Those of his own come by themselves. */
export function winForce(force: CommandSoldierData): void {
  const { command, countryId, gold } = Account.get().role;
  const price = priceOfStep(force);
  // The order settles which message appears, as the chain stops at the first obstacle. `hasBooks`
  // has to come last because it warns by itself.
  if (force.campId === countryId) {
    inform('command.tip9', force.openLv);
  } else if (command.leftUnclokPos >= command.allUnclokPos) {
    // `leftUnclokPos` is compared like a number of places already taken: once it reaches
    // `allUnclokPos`, no further force can be won.
    inform('command.tip20');
  } else if (gold < price.gold) {
    warn('goldNotEnough');
  } else if (hasBooks(price.books)) {
    const { id: soldier_id, name } = force;
    MessageBox.Show(getText('command.tip8', price.gold, price.books, name), '', () =>
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY,
        { soldier_id },
        Protocol.S_2_C_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY,
        { ...refusedByForces, onAnswer: () => welcome(force) },
      ),
    );
  }
}

/** Trains a force of the player for the next level. */
export function trainForce(force: CommandSoldierData): void {
  // The row of the present level describes the step to the next one; `priceOfStep` takes its books
  // from the same row.
  const row = force.lvUpMap.get(force.level);
  const { books } = priceOfStep(force);
  // Tested before the row, so that the top level gets its message whether or not it has a row.
  // Below the top, a level without a row opens no question.
  if (force.level >= MAX_LEVEL_UP_LVL) {
    inform('command.dispatch.20');
  } else if (row && hasBooks(books)) {
    const material = StaticData.instance.material.getMaterialNameById(row.Reward[0].value);
    const hours = Math.trunc(row.needTime / CommonConfig.MINUTE);
    MessageBox.Show(getText('command.tip7', force.name, `${material} *${books}`, hours), '', () =>
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION,
        { soldier_id: force.id },
        Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION,
        refusedByForces,
      ),
    );
  }
}

/** Lets a force begin anew, for which its books come back. */
export function resetForce({ id: soldier_id, name }: CommandSoldierData): void {
  const rest = Account.get().role.command.militaryResetCD - KeepAlive.instance.serverUTCTime;
  // Less than one second counts as over, so with a rest of 0.5 the question already opens.
  if (rest >= 1) {
    warn('command.tip23', DateTimeUtil.downTime(rest));
    return;
  }
  MessageBox.Show(getText('command.tip21', name), '', () =>
    ask(
      Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_RESET,
      { soldier_id },
      Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET,
      refusedByForces,
    ),
  );
}

/**
 * Warns by itself when there are too few books, so it belongs at the end of a chain of checks.
 * Holding exactly enough passes.
 */
function hasBooks(books: number): boolean {
  const held = Account.get().role.material.getMaterialCountByMaterialId(MATERIAL_COST_IDENT);
  if (held < books) {
    warn('command.tip19', books);
  }
  return held >= books;
}

/**
 * Runs as `onAnswer` of the request, so the announcement waits until the server has answered and
 * not just until the player has confirmed.
 */
function welcome(force: CommandSoldierData): void {
  announce(ViewModule.WON_VIEW, {
    title: getText('won.force'),
    name: force.name,
    quality: 6,
    picture: captainOf(force),
    shape: 'person',
    saying: force.desc,
  });
}
