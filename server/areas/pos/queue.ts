/*
 * Gives out numbered queue tickets, finds one by its code, moves them through their states and
 * prints one as a PDF. Number, code and first state are set when the ticket is inserted; the later
 * actions change only its state or read it. A ticket may be for a day other than the one on which
 * it is taken.
 */
import { randomInt } from 'node:crypto';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TransSeq } from '@app/oms/entity/trans-seq';
import { letterhead } from '@server/areas/partners/letterhead';
import { Area, download, FileAnswer, long, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { postedRow } from '@server/channel/rows';
import { disable, enable, list, setStatus } from '@server/channel/standard-actions';
import { Wording } from '@server/documents/wording';
import { renderTicket } from '@server/print/render';
import { now } from '@server/store/days';
import { tickets } from './tables';

/**
 * Stands above queueActions, which reads these constants while the module loads.
 */
const { COMMON_CREATE, COMMON_FINISH, COMMON_DELETE } = StatusParam;

/** Queue tickets. */
export const queueActions: Area = requireRight([FuncParam.POS], {
  getNextTransSeq,
  getTransSeqByAttr,
  getTransSeqList: list(tickets),
  enableTransSeqList: enable(tickets),
  disableTransSeqList: disable(tickets),
  doneTransSeqList: setStatus(tickets, COMMON_FINISH, (stat) => stat !== COMMON_DELETE),
  deleteTransSeqListByStat: setStatus(tickets, COMMON_DELETE),
});

export const ticketPrintActions: Area = requireRight([FuncParam.POS], {
  downloadTransSeq: long(download(printTicket)),
});

/** Each kind counts from 1 on each day. The number of a deleted ticket isn't given again. */
function getNextTransSeq(call: Call): TransSeq {
  const { store, owner } = call;
  // Only these three values come from the client; the owner comes from the call.
  const { type, custType, frDate } = call.record(tickets);
  if (!type) refuse('Please select a type');
  if (!frDate) refuse('Please select the date');
  // Deleted tickets aren't filtered out, so they still count: after 1 and a deleted 2 comes 3.
  // With no ticket yet, 0 + 1 gives 1.
  const ord = (store.first(tickets, { type, frDate }, 'ord DESC')?.ord ?? 0) + 1;
  // The random end keeps a guest from making up the code of an earlier number.
  const code = [frDate.replaceAll('-', ''), ord, randomInt(100_000, 1_000_000)].join('-');
  // The first ticket for 2030-02-01 has the code 20300201-1- and six digits, since randomInt
  // leaves out its upper bound.
  const ticket = { owner, type, custType, frDate, ord, code };
  return store.insert(tickets, { ...ticket, crtDate: now(), stat: COMMON_CREATE });
}

/** By the code alone. A deleted ticket is found too, so that the counter can turn it down. */
function getTransSeqByAttr(call: Call): TransSeq {
  const code = call.text('transSeq.code');
  return call.store.first(tickets, { code }) ?? refuse('This is not one of our queue tickets');
}

function printTicket(call: Call): FileAnswer {
  const { store, owner, session } = call;
  const { ord, code, frDate, crtDate } = postedRow(call, tickets);
  const words = new Wording(session.lang);
  // The date line joins the ticket's own day with the time at which it was taken; slice(11) skips
  // the date and the space.
  const pdf = renderTicket({
    company: letterhead(call, store, owner).name,
    title: words.say('Queue NO.'),
    number: ord,
    code,
    date: `${words.day(frDate)} ${crtDate.slice(11)}`,
  });
  return new FileAnswer('application/pdf', pdf);
}
