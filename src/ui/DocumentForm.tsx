import type { Href } from 'expo-router';
import type { ComponentProps, ReactNode } from 'react';
import { useI18n } from '@/i18n/i18n';
import { FormHero } from './FormHero';
import { FormSummary } from './FormSummary';
import { OnwardButton, type Onward } from './OnwardButton';
import { PageScreen, type Refusal } from './PageScreen';
import { firstLoadOf, QueryState } from './QueryState';
import { SentFields } from './SentFields';
import { refetched } from './settlesOffline';
import { SubmitBar } from './SubmitBar';
import type { Form } from './useForm';

type Read = Parameters<typeof refetched>[number];

type Props = {
  title: string;
  parent: Href;
  refusal?: Refusal;
  /** The short lists that its fields offer. Without them there is nothing to fill in. */
  choices: (Parameters<typeof firstLoadOf>[number] & Read)[];
  /** What else it reads, with states of its own: a pull asks for it too. */
  reads: Read[];
  hero: ComponentProps<typeof FormHero>;
  form: Form;
  submitLabel: string;
  /** Where to go on, past the candidates. */
  onward?: Onward;
  summary: ComponentProps<typeof FormSummary>;
  /** The fields and lines. */
  children: ReactNode;
};

/** The page on which somebody writes a new document: what it is for, its fields and lines, what it comes to. */
export function DocumentForm(props: Props) {
  const { title, parent, refusal, choices, reads, hero, form, submitLabel, onward, summary, children } = props;
  const { t } = useI18n();
  return (
    <PageScreen
      title={title}
      parent={parent}
      refusal={refusal}
      onRefresh={() => refetched(...choices, ...reads)}
      footer={
        <SubmitBar form={form} label={submitLabel} failure={t('details.common.failed')}>
          {onward ? <OnwardButton {...onward} /> : null}
        </SubmitBar>
      }
    >
      <QueryState {...firstLoadOf(...choices)}>
        <FormHero {...hero} />
        <SentFields sent={form.sent}>{children}</SentFields>
        <FormSummary {...summary} />
      </QueryState>
    </PageScreen>
  );
}
