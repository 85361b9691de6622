/*
 * Shows a buyer what an order costs and carries out the answer that the buyer picks. Opening the
 * checkout address looks up the session, works out the wallet's share and files the payment under
 * a new key; the form posts to that key, take settles a 'pay', and a redirect leads to the result
 * page. The wallet's share is not reserved, so take compares it with the present state before it
 * changes anything. moveOrder then carries the order on from 'paid'.
 */
import type { FastifyInstance, FastifyReply } from 'fastify';
import type { Language, Localised } from '#/core/records';
import { symbolOf, written } from './checkout-money';
import { paymentMethods } from './data/settings';
import { newSecret, type Account, type Marketplace, type Order } from './marketplace';
import { escape } from './operator-pages';
import { moveOrder } from './orders';
import { balances, debit } from './wallet';

/** The page on which a buyer pays. It stands in for that of a bank: a button takes the place of card and code. */

interface Payment {
  order: Order;
  method: (typeof paymentMethods)[number];
  /**
   * The wallet's share as shown on the page. take refuses to pay if the share has changed by then,
   * so the buyer isn't charged other than what was displayed.
   */
  fromWallet: number;
}

const texts = {
  title: { en: 'Secure payment', ar: 'دفع آمن' },
  order: { en: 'Order', ar: 'الطلب' },
  method: { en: 'Paid with', ar: 'طريقة الدفع' },
  wallet: { en: 'From your wallet', ar: 'من محفظتك' },
  due: { en: 'To pay', ar: 'المبلغ المستحق' },
  pay: { en: 'Pay', ar: 'ادفع' },
  fail: { en: 'Let the payment fail', ar: 'اجعل الدفع يفشل' },
  cancel: { en: 'Cancel', ar: 'إلغاء' },
  note: {
    en: 'This page belongs to the local marketplace. No money moves.',
    ar: 'هذه الصفحة تابعة للسوق المحلي، ولا يُدفع فيها مال حقيقي.',
  },
  success: { en: 'Your payment has arrived.', ar: 'وصل المبلغ الذي دفعته.' },
  failed: { en: 'Nothing was paid.', ar: 'لم يُدفع أي مبلغ.' },
  unknown: { en: 'There is nothing to pay here.', ar: 'لا يوجد ما يُدفع هنا.' },
} satisfies Record<string, Localised>;

const style = `
  body { margin: 0; padding: 24px; font: 16px/1.5 system-ui, sans-serif; color: #404042; background: #f4f4f4 }
  main { max-width: 26em; margin: auto; padding: 20px; border-radius: 12px; background: #fff; box-shadow: 0 1px 4px #0002 }
  h1 { margin: 0 0 12px; font-size: 1.2em } dl { display: grid; grid-template-columns: 1fr auto; row-gap: 8px; margin: 0 0 20px }
  dd { margin: 0; text-align: end } .due { padding-top: 8px; border-top: 1px solid #e4e4e4; font-weight: bold }
  button { display: block; width: 100%; min-height: 48px; margin-top: 10px; border: 1px solid #d8d8d8; border-radius: 8px; background: #fff; font: inherit; color: inherit }
  button[value=pay] { border: 0; background: #0a7a4b; color: #fff; font-weight: bold } small { display: block; margin-top: 16px; color: #6c6c6f }`;

/** Answers without an entry in the browser's history, whose back button would otherwise return to this page. */
const script = `<script>
  document.forms[0].onsubmit = async (event) => {
    event.preventDefault();
    const body = new URLSearchParams({ answer: event.submitter.value });
    location.replace((await fetch(event.target.action, { method: 'POST', body })).url);
  };
</script>`;

/** The page's address names the buyer's token: it goes neither into a cache nor into a referrer. */
const send = (reply: FastifyReply, status: number, language: Language, title: string, body: string) =>
  reply
    .code(status)
    .type('text/html')
    .header('cache-control', 'no-store')
    .header('referrer-policy', 'no-referrer')
    .send(
      `<!doctype html><html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${escape(title)}</title><style>${style}</style><main>${body}</main></html>`,
    );

/**
 * A wallet without a balance in the order's currency counts as 0. walletPart then keeps the share
 * between 0 and the price: for a price of 10, a balance of 4 gives 4, one of 25 gives 10 and one
 * below zero gives 0.
 */
const walletOf = (market: Marketplace, { buyer, currency }: Order) =>
  balances(market, buyer).find((one) => one.currency === currency)?.amount ?? 0;

/** What an order takes out of the wallet at this moment. */
const walletPart = (market: Marketplace, order: Order) =>
  order.useWallet ? Math.max(0, Math.min(walletOf(market, order), order.price)) : 0;

const money = (amount: number, { currency }: Order) => `${written(amount, currency)} ${symbolOf(currency)}`;

/** Takes the money and starts the order, unless something has changed since the page was opened. */
function take(market: Marketplace, { order, method, fromWallet }: Payment): boolean {
  // A second 'pay' for an order already paid, from a double press or another tab, reports success
  // without taking money again. An order cancelled while unpaid has no payments and reports
  // failure.
  if (order.status !== 'unpaid') return order.payments.length > 0;
  // Both checks come before the first change, so a refusal leaves wallet, stock and order as they
  // were.
  if (order.listing.currentStock < 1 || walletPart(market, order) !== fromWallet) return false;
  const transactionDate = new Date().toISOString();
  const number = Date.now() % 1_000_000;
  if (fromWallet > 0) {
    debit(market, order.buyer, { amount: fromWallet, order });
    order.payments.push({
      amount: fromWallet,
      transactionDate,
      gatewayResponse: { paymentMode: 'Wallet', Result: 'CAPTURED' },
    });
  }
  // The chosen method pays what the wallet leaves over: a price of 10 with 4 from the wallet gives
  // entries of 4 and 6, and a wallet that covers all 10 gives no second entry. The test for 0
  // serves an order that costs nothing: it still gets an entry, on which the check for an earlier
  // payment relies.
  if (order.price > fromWallet || fromWallet === 0) {
    order.payments.push({
      amount: Number(written(order.price - fromWallet, order.currency)),
      transactionDate,
      paymentMethod: { name: method.nameI18n.en },
      gatewayResponse: {
        Result: 'CAPTURED',
        PaymentID: `7${number}`,
        TranID: `5${number}`,
        Ref: `8${number}`,
      },
    });
  }
  // The unit leaves the stock at payment, not when the order is opened; moveOrder puts it back if
  // the order is rejected.
  order.listing.currentStock -= 1;
  const offer = market.offers.find(({ id }) => id === order.offerId);
  if (offer) offer.status = 'paid';
  moveOrder(market, order, 'paid');
  return true;
}

export function servePaymentPage(app: FastifyInstance, market: Marketplace) {
  /** The open payments. Their keys take the place of the token in every address after the first. */
  const payments = new Map<string, Payment>();

  // Fastify parses only JSON and plain text by itself, so without this parser the form's post
  // would be refused. If a field is repeated, its last value counts.
  app.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    (_request, body, done) => done(null, Object.fromEntries(new URLSearchParams(body as string))),
  );

  app.get<{ Params: { orderId: string; methodId: string }; Querystring: { access_token?: string } }>(
    '/api/Orders/:orderId/payment-method/:methodId/checkout',
    (request, reply) => {
      const { orderId, methodId } = request.params;
      const buyer: Account | undefined = market.sessions.get(request.query.access_token ?? '');
      const language = buyer?.language ?? 'en';
      const say = (name: keyof typeof texts) => escape(texts[name][language]);
      // Another buyer's order is treated like an unknown one. Without a session, buyer is
      // undefined and matches no order, which leads to 401 rather than 404 below.
      const order = market.orders.find((one) => one.id === orderId && one.buyer === buyer);
      const method = paymentMethods.find(({ id }) => id === methodId);
      if (!order || !method) {
        return send(reply, buyer ? 404 : 401, language, texts.title[language], `<p>${say('unknown')}</p>`);
      }
      const key = newSecret();
      const fromWallet = walletPart(market, order);
      payments.set(key, { order, method, fromWallet });
      const rows: [keyof typeof texts, string][] = [
        ['order', `#${order.orderNumber}`],
        ['method', method.nameI18n[language] ?? ''],
        ...(fromWallet > 0
          ? [['wallet', `−${money(fromWallet, order)}`] as [keyof typeof texts, string]]
          : []),
      ];
      const list = rows.map(([name, value]) => `<dt>${say(name)}<dd><bdi>${escape(value)}</bdi>`).join('');
      const due = money(order.price - fromWallet, order);
      const buttons = (['pay', 'fail', 'cancel'] as const).map(
        (name) => `<button name="answer" value="${name}">${say(name)}</button>`,
      );
      const body = `<h1>${say('title')}</h1>
<dl>${list}<dt class="due">${say('due')}<dd class="due" id="due"><bdi>${escape(due)}</bdi></dl>
<form method="post" action="/payment/${key}">${buttons.join('')}</form><small>${say('note')}</small>${script}`;
      return send(reply, 200, language, texts.title[language], body);
    },
  );

  app.post<{ Params: { key: string }; Body: { answer?: string } }>('/payment/:key', (request, reply) => {
    const payment = payments.get(request.params.key);
    if (!payment) return reply.callNotFound();
    const { answer } = request.body;
    const isPaid = answer === 'pay' && take(market, payment);
    // 'fail' changes nothing, so the order stays unpaid and can be tried again. 'cancel' works
    // only on an unpaid order: a late press in another tab doesn't undo a payment.
    if (answer === 'cancel' && payment.order.status === 'unpaid') {
      moveOrder(market, payment.order, 'cancelled');
    }
    // Status 303 makes fetch follow with a GET, and the page's script then moves the window to the
    // address where it ended.
    return reply.redirect(`/payment/${request.params.key}/${isPaid ? 'success' : 'failed'}`, 303);
  });

  app.get<{ Params: { key: string; result: string } }>('/payment/:key/:result', (request, reply) => {
    // The entry is still needed after the answer, for the language; an unknown key falls back to
    // English.
    const language = payments.get(request.params.key)?.order.buyer.language ?? 'en';
    const isPaid = request.params.result === 'success';
    return send(
      reply,
      200,
      language,
      isPaid ? 'Payment Success' : 'Payment Failed',
      `<p>${escape(texts[isPaid ? 'success' : 'failed'][language])}</p>`,
    );
  });
}
