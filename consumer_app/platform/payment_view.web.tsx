import { useEffect, useRef, useState } from 'react';
import type { PaymentViewProps } from './payment_view';

interface Step {
  readonly address: string;
  readonly form?: FormData;
}

const bodyOf = (form: FormData) =>
  new URLSearchParams(
    [...form].flatMap(([name, value]) => (typeof value === 'string' ? [[name, value]] : [])),
  );

/**
 * Fetches each page itself, shows its HTML in a frame, and follows its links and forms. A frame that loaded the pages
 * itself could neither send headers nor report which URLs they open.
 */
export function PaymentView({
  address,
  headers,
  label,
  mayLoad,
  onShown,
  onFailed,
}: PaymentViewProps) {
  const [page, setPage] = useState<{ readonly address: string; readonly text: string }>();
  const latest = useRef({ mayLoad, onFailed, headers });
  const [step, setStep] = useState<Step>({ address });
  const isOnTheWay = useRef(false);
  useEffect(() => {
    latest.current = { mayLoad, onFailed, headers };
  });

  useEffect(() => {
    const controller = new AbortController();
    const load = async () => {
      // Never send the customer's token to another website.
      const isOurs = new URL(step.address).origin === new URL(address).origin;
      const reply = await fetch(step.address, {
        ...(isOurs && { headers: latest.current.headers }),
        ...(step.form && { method: 'POST', body: bodyOf(step.form) }),
        credentials: 'omit',
        signal: controller.signal,
      });
      const text = await reply.text();
      isOnTheWay.current = false;
      if (!latest.current.mayLoad(reply.url)) return;
      if (reply.ok) setPage({ address: reply.url, text });
      else latest.current.onFailed(reply.status);
    };
    load().catch(() => !controller.signal.aborted && latest.current.onFailed());
    return () => controller.abort();
  }, [address, step]);

  const lead = (event: Event, target: string | null, form?: FormData) => {
    event.preventDefault();
    // Ignore a double tap, which would send the same form twice.
    if (isOnTheWay.current) return;
    const next = new URL(target ?? '', page?.address).href;
    if (!latest.current.mayLoad(next)) return;
    isOnTheWay.current = true;
    setStep({ address: next, ...(form && { form }) });
  };
  return (
    <iframe
      title={label}
      srcDoc={page?.text ?? ''}
      sandbox="allow-same-origin allow-forms"
      onLoad={({ currentTarget }) => {
        if (page) onShown();
        const shown = currentTarget.contentDocument;
        shown?.addEventListener('submit', (event) => {
          const form = event.target as HTMLFormElement;
          lead(event, form.getAttribute('action'), new FormData(form, event.submitter));
        });
        shown?.addEventListener('click', (event) => {
          const link = (event.target as Element).closest('a');
          if (link) lead(event, link.getAttribute('href'));
        });
      }}
      style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
    />
  );
}
