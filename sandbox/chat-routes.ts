import type { Language } from '#/core/records';
import type { ConversationSide } from '#/features/chat/state/chat-records';
import { find, type Call, type Routes } from './call';
import { accountOf, messageRecord, openTalk, say, sideOf, talkRecord, type Talk } from './chat';
import { keepUpload } from './media-routes';
import { badRequest, forbidden, notFound, unprocessable } from './refusals';

const noTalk = () => notFound('There is no such conversation.', 'لا توجد محادثة كهذه.');

function talkOf(call: Call, key: string): Talk {
  const talk = call.market.talks.find((one) => one.key === key);
  if (!talk) throw noTalk();
  return talk;
}

/** The chat service is told the caller's language by a header. */
function languageFor(call: Call): Language {
  const account = call.signedIn();
  const { language } = call.request.headers;
  if (language === 'ar' || language === 'en') account.language = language;
  return account.language;
}

/** The conversation with this key, and on which side of it the caller is. */
function ownTalk(call: Call, key: string) {
  const account = call.signedIn();
  const talk = talkOf(call, key);
  const side = sideOf(talk, account);
  if (!side) throw forbidden();
  return { talk, side, account };
}

const talksOf = (call: Call, side: ConversationSide) => {
  const account = call.owner();
  const lastWords = ({ messages }: Talk) => messages.at(-1)?.createdAt ?? '';
  return call.market.talks
    .filter(
      (talk) => accountOf(talk, side) === account && !talk.hiddenFor.has(side) && talk.messages.length > 0,
    )
    .sort((a, b) => lastWords(b).localeCompare(lastWords(a)));
};
function listOf(call: Call, side: ConversationSide) {
  const language = languageFor(call);
  return {
    data: { conversations: talksOf(call, side).map((talk) => talkRecord(call.market, talk, language, side)) },
  };
}
const unreadOf = (call: Call, side: ConversationSide) =>
  talksOf(call, side).filter(({ unread }) => unread[side] > 0).length;

function openConversation(call: Call) {
  const account = call.signedIn();
  const listing = find([...call.market.listings, ...call.market.hidden], call.text('app_product_id'));
  const buyer = find(call.market.accounts, call.text('buyer_id'));
  const seller = find(call.market.accounts, call.text('seller_id'));
  if (listing.seller.account !== seller) throw badRequest('This item belongs to another seller.');
  if (buyer === seller) throw unprocessable('You cannot write to yourself.', 'لا يمكنك مراسلة نفسك.');
  if (account !== buyer && account !== seller) throw forbidden();
  return { data: { reference_id: openTalk(call.market.talks, buyer, listing).key } };
}

/** The parts of a form, files and texts alike. */
async function readForm(call: Call) {
  const fields: Record<string, string> = {};
  let file: { type: string; data: Buffer } | undefined;
  for await (const part of call.request.parts()) {
    if (part.type === 'file') file = { type: part.mimetype, data: await part.toBuffer() };
    else fields[part.fieldname] = String(part.value);
  }
  return { fields, file };
}

const noMedia = () =>
  unprocessable('Only photos and videos can be sent.', 'يمكن إرسال الصور ومقاطع الفيديو فقط.');

/** What a file really is, by its first bytes. */
const isPicture = (data: Buffer) =>
  /^(ffd8ff|89504e47|47494638|52494646)/.test(data.subarray(0, 4).toString('hex'));

export const chatRoutes: Routes = {
  'POST app/v1/conversations': openConversation,
  'GET app/v1/conversations/:key': (call) => {
    const { talk } = ownTalk(call, call.path.key);
    const language = languageFor(call);
    return {
      data: {
        conversation: talkRecord(call.market, talk, language),
        messages: talk.messages.map((message) => messageRecord(message, language)),
      },
    };
  },
  'GET app/v1/buyers/:userId/conversations': (call) => listOf(call, 'buyer'),
  'GET app/v1/sellers/:userId/conversations': (call) => listOf(call, 'seller'),
  'GET app/v1/conversations/:userId/unread-messages': (call) => ({
    data: {
      buyingConversationCount: unreadOf(call, 'buyer'),
      sellingConversationCount: unreadOf(call, 'seller'),
    },
  }),
  'PUT app/v1/read/conversations': (call) => {
    const { talk } = ownTalk(call, call.text('reference_id'));
    talk.unread[call.text('userType') === 'buying' ? 'buyer' : 'seller'] = 0;
  },
  'PUT app/v1/conversations/:id': (call) => {
    const { talk, side } = ownTalk(call, find(call.market.talks, call.path.id, noTalk).key);
    if (call.text('userScope') !== side) throw forbidden();
    talk.hiddenFor.add(side);
  },
  'POST app/v1/conversations/offers/entry': (call) => {
    const { talk, account } = ownTalk(call, call.text('conversationId'));
    const { message, type, payload } = call.body.messagePayload as Record<string, never>;
    say(call.market, talk, { author: account, type, text: message, payload });
  },
  'POST app/v1/conversations/medias': (call) => {
    const { talk, account } = ownTalk(call, call.text('conversationId'));
    const data = Buffer.from(call.text('data'), 'base64');
    if (!isPicture(data)) throw noMedia();
    const media = keepUpload(call.market, { type: call.text('mime'), data });
    say(call.market, talk, { author: account, type: 'image', media });
  },
  'POST app/v1/conversations/medias-video': async (call) => {
    const { fields, file } = await readForm(call);
    const { talk, account } = ownTalk(call, fields.conversationId);
    if (!file?.type.startsWith('video/')) throw noMedia();
    const media = keepUpload(call.market, file);
    say(call.market, talk, { author: account, type: 'video/mp4', media });
  },
};
