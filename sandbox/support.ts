import type { DateText, Id, Localised } from '#/core/records';
import { idOf } from './data/deterministic';
import { newId, type Account, type Listing } from './marketplace';
import { daysAgo } from './seed-accounts';

/** What somebody wrote. The seed knows it in both languages. */
type Words = Localised | string;

export interface Note {
  id: Id;
  note: Words;
  createdOn: DateText;
  type: 'customer' | 'admin';
}

export interface Ticket {
  id: Id;
  ticketNo: number;
  account: Account;
  title: Words;
  description: Words;
  status: 'open' | 'closed';
  modifiedOn: DateText;
  attachments: string[];
  /** The newest first. */
  notes: Note[];
}

export const supportTopics = [
  { en: 'Orders and delivery', ar: 'الطلبات والتوصيل' },
  { en: 'Payments and wallet', ar: 'المدفوعات والمحفظة' },
  { en: 'Selling an item', ar: 'بيع قطعة' },
  { en: 'My account', ar: 'حسابي' },
  { en: 'Something else', ar: 'موضوع آخر' },
].map((nameI18n) => ({ id: idOf('support topic', nameI18n.en), nameI18n }));

export function addNote(ticket: Ticket, type: Note['type'], note: Words): Note {
  const added = { id: newId(), note, createdOn: new Date().toISOString(), type };
  ticket.notes.unshift(added);
  ticket.modifiedOn = added.createdOn;
  return added;
}

/** What the support desk answers, one after the other. With its last answer it closes the ticket. */
const answers: Localised[] = [
  {
    en: 'Thank you for writing to us. Could you tell us a little more? Then we can look into it right away.',
    ar: 'شكراً لتواصلك معنا. هل يمكنك إخبارنا بالمزيد؟ عندها سنتابع الأمر فوراً.',
  },
  {
    en: 'Thank you, everything is settled now. I am closing this request; write to us again at any time.',
    ar: 'شكراً لك، تمت تسوية كل شيء. سأغلق هذا الطلب، ويمكنك مراسلتنا مجدداً في أي وقت.',
  },
];

/** The support desk has read a ticket by the time its user opens it again. */
export function attend(ticket: Ticket) {
  if (ticket.status === 'closed' || ticket.notes[0]?.type === 'admin') return;
  const given = ticket.notes.filter(({ type }) => type === 'admin').length;
  addNote(ticket, 'admin', answers[Math.min(given, answers.length - 1)]);
  if (given >= answers.length - 1) ticket.status = 'closed';
}

/** The sample buyer has a ticket in each state. */
export function seedTickets([buyer]: Account[], listings: Listing[]): Ticket[] {
  const note = (days: number, type: Note['type'], en: string, ar: string): Note => ({
    id: idOf('note', days),
    note: { en, ar },
    createdOn: daysAgo(days),
    type,
  });
  return [
    {
      id: idOf('ticket', 1),
      ticketNo: 2041,
      account: buyer,
      title: { en: 'The lamp came without its shade', ar: 'وصل المصباح بدون غطائه' },
      description: {
        en: 'The parcel had a dent on one side, and the shade is missing.',
        ar: 'كان الطرد منبعجاً من أحد جوانبه، والغطاء مفقود.',
      },
      status: 'open',
      modifiedOn: daysAgo(0.8),
      attachments: listings.slice(0, 4).flatMap(({ images }) => images.slice(0, 1)),
      notes: [
        note(
          0.8,
          'admin',
          'We have asked the courier and will write to you by tomorrow.',
          'لقد سألنا شركة التوصيل وسنكتب لك بحلول الغد.',
        ),
        note(0.9, 'admin', 'Thank you for the photos.', 'شكراً على الصور.'),
        note(
          1,
          'customer',
          'I have added photos of the parcel and of the lamp.',
          'أضفت صوراً للطرد وللمصباح.',
        ),
        note(
          1.1,
          'admin',
          'I am sorry to hear that. Do you have photos of the parcel?',
          'يؤسفنا سماع ذلك. هل لديك صور للطرد؟',
        ),
      ],
    },
    {
      id: idOf('ticket', 2),
      ticketNo: 1987,
      account: buyer,
      title: { en: 'How do I change my mobile number?', ar: 'كيف أغيّر رقم هاتفي؟' },
      description: { en: 'My old number is gone.', ar: 'لم يعد رقمي القديم متاحاً.' },
      status: 'closed',
      modifiedOn: daysAgo(14),
      attachments: [],
      notes: [
        note(
          14,
          'admin',
          'Open your profile, then "Edit profile". We send a code to the new number.',
          'افتح ملفك الشخصي ثم "تعديل الملف". سنرسل رمزاً إلى الرقم الجديد.',
        ),
      ],
    },
  ];
}
