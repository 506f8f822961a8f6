/*
 * Handles a player's application to a corps, its withdrawal, and the decision of an officer on it.
 * The corps keeps its open applicants: the applicant's requests reach that entry through the hall,
 * an officer's through the corps that `corpsFor` returns for his right. Both ways into a corps, at
 * once or by confirmation, end in `admit`. Whoever else is concerned hears of a change as well, so
 * that the lists in the clients follow.
 */
import { CropsApplyExitEnum, CropsRightEnum as Right } from '@/core/enum/CropsEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { admit } from './admit';
import { CorpsOffice } from './CorpsOffice';
import { applicantInfo } from './memberInfo';
import { isResting } from './rest';

/** "level,contribution"; a number below 0 is no condition. */
const SETTING = /^-?\d{1,9},-?\d{1,9}$/;

/** Applications to corps, and the officers' decisions on them. */
export default feature((player, service) => {
  const { on, send } = service;
  const office = new CorpsOffice(player, service);

  on(Protocol.C_2_S_APPLY_JOIN_CROPS, ({ crops_id }) => {
    const { hall } = office;
    const corps = hall.find(crops_id);
    // An open wish blocks a second one, so a player waits for one corps at a time; a corps of his
    // own or a running rest blocks him too.
    const isFree = !office.corps && !hall.wishOf(player) && !isResting(player);
    if (corps && !corps.isFull && isFree && corps.country === player.info.country_id) {
      if (corps.welcomes(player)) {
        admit(player, corps, office);
        return;
      }
      corps.enlist(player);
      office.tellMembers(corps, (tell) =>
        tell(Protocol.S_2_C_APPLY_JOIN_CROPS, applicantInfo(player)),
      );
    }
    // Reached after enlisting and also when the request was turned down, so the client gets its
    // present state in both cases.
    office.tellStanding();
  });

  on(Protocol.C_2_S_APPLY_EXIT_CROPS, () => {
    // Looked up before `forget`, because the corps is still needed afterwards to inform its
    // members. Without an open application the answer is FAILED and nobody else hears of it.
    const corps = office.hall.wishOf(player);
    const answer = {
      result: corps ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED,
      exit_type: CropsApplyExitEnum.APPLYING_SELF_EXIT,
      member_id: player.id,
    };
    corps?.forget(player);
    send(Protocol.S_2_C_APPLY_EXIT_CROPS, answer);
    if (!corps) return;
    // Only the applicant is told that he has withdrawn; the officers see him leave the list.
    const exit_type = CropsApplyExitEnum.APPLYING_EXIT;
    office.tellMembers(corps, (tell) =>
      tell(Protocol.S_2_C_APPLY_EXIT_CROPS, { ...answer, exit_type }),
    );
  });

  // Applicants of the player's corps

  on(Protocol.C_2_S_LOAD_CROPS_APPLY_MEMBER_ID, () => {
    const applicants = office.corps?.applicants ?? [];
    send(Protocol.S_2_C_LOAD_ALL_CROPS_APPLY_MEMBER_ID, {
      apply_member_id: applicants.map(({ id }) => id),
    });
  });

  on(Protocol.C_2_S_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE, ({ apply_list }) => {
    const applicants = office.corps?.applicants ?? [];
    // Starting from the corps' own applicants makes ids drop out that have been decided meanwhile
    // or belong to another corps.
    send(Protocol.S_2_C_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE, {
      crops_apply_list: applicants.filter(({ id }) => apply_list.includes(id)).map(applicantInfo),
    });
  });

  /** Finds an open application that the player may decide; a closed one is taken off his list. */
  const findApplicant = (id: number) => {
    const corps = office.corpsFor(Right.RIGHT_CONTROL_APPLY);
    const applicant = corps?.applicants.find((one) => one.id === id);
    if (corps && applicant) return { corps, applicant };
    // Someone else may have decided or withdrawn the application since the list was loaded.
    // Without the right there is no corps here, and the request stays unanswered.
    if (corps) tellEnd(id);
    return undefined;
  };
  const tellEnd = (member_id: number, tell = send) =>
    tell(Protocol.S_2_C_APPLY_EXIT_CROPS, {
      result: ServerRetEnum.SUCCESS,
      exit_type: CropsApplyExitEnum.APPLYING_EXIT,
      member_id,
    });

  on(Protocol.C_2_S_CONFIRM_APPLY, ({ acc_id }) => {
    const found = findApplicant(acc_id);
    if (!found) return;
    // The application stays open when the corps is full; the officer gets the corps' details
    // instead of a new member.
    if (found.corps.isFull) office.tellDetails([found.corps], send);
    else admit(found.applicant, found.corps, office);
  });

  on(Protocol.C_2_S_REFUSE_APPLY, ({ acc_id }) => {
    const found = findApplicant(acc_id);
    if (!found) return;
    found.corps.forget(found.applicant);
    office.tellMembers(found.corps, (tell) => tell(Protocol.S_2_C_REFUSE_APPLY, { acc_id }));
    office.tell(found.applicant, (tell) => tellEnd(acc_id, tell));
  });

  /** An empty text asks for the present setting. */
  on(Protocol.C_2_S_CROPS_AUTO_JION_SETTING, ({ setting_str }) => {
    const { corps } = office;
    if (!corps) return;
    const mayChange = setting_str && office.corpsFor(Right.RIGHT_CONTROL_APPLY);
    // A malformed text or a missing right leaves the setting as it was, and the answer below shows
    // the old value. "30,-1" is accepted and asks for level 30 with no condition on contribution;
    // "30" alone is not.
    if (mayChange && SETTING.test(setting_str)) corps.auto = setting_str;
    send(Protocol.S_2_C_CROPS_AUTO_JION_SETTING, { setting_str: corps.auto });
  });
});
