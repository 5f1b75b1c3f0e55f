import type { Href } from 'expo-router';
import { useRef, type ComponentProps, type ReactNode } from 'react';
import type { View } from 'react-native';
import type { DraftLine } from '@/frame/draftLines';
import { useI18n } from '@/i18n/i18n';
import { AfterLists } from './AfterLists';
import { AppText } from './AppText';
import { CardHead } from './CardHead';
import { FormSummary } from './FormSummary';
import type { IconShape } from './IconDrawing';
import { IconTile } from './IconTile';
import { OnwardButton, type Onward } from './OnwardButton';
import { PageScreen, type Refusal } from './PageScreen';
import { ProductLines } from './ProductLines';
import { firstLoadOf, QueryState, type loadStateOf } from './QueryState';
import { SentFields } from './SentFields';
import { refetchAll } from './settlesOffline';
import { StatusBadge } from './StatusBadge';
import { SubmitBar } from './SubmitBar';
import { SurfaceCard } from './SurfaceCard';
import type { Form } from './useForm';

type Read = Parameters<typeof refetchAll>[number];

type Props<Line> = {
  title: string;
  parent: Href;
  refusal?: Refusal;
  /** The short lists that its fields offer. Without them there is nothing to fill in. */
  choices: (Parameters<typeof firstLoadOf>[number] & Read)[];
  /** The page's other queries, with loading states of their own: a pull refreshes them too. */
  reads: (Parameters<typeof loadStateOf>[number] & Read)[];
  hero: HeroProps;
  form: Form;
  submitLabel: string;
  /** The lines of the document. */
  lines: { title: string; empty: string; items: readonly Line[]; card: (line: Line) => ReactNode };
  /** The button in the footer while the document has no lines. */
  onward?: Onward;
  summary: ComponentProps<typeof FormSummary>;
  /** The fields, and the search for more lines. */
  children: ReactNode;
};

/** The page on which somebody writes a new document: what it is for, its fields and lines, what it comes to. */
export function DocumentForm<Line extends DraftLine>(props: Props<Line>) {
  const { title, parent, refusal, choices, reads, hero, form, submitLabel, lines, summary, children } = props;
  const { t } = useI18n();
  const chosen = useRef<View>(null);
  const count = lines.items.length;
  const onward = count
    ? { label: `${t('details.warehouseOperation.field.itemCount')}: ${count}`, to: chosen }
    : props.onward;
  return (
    <PageScreen
      title={title}
      parent={parent}
      refusal={refusal}
      onRefresh={() => refetchAll(...choices, ...reads)}
      footer={
        <SubmitBar form={form} label={submitLabel} failure={t('details.common.failed')}>
          {onward ? <OnwardButton {...onward} /> : null}
        </SubmitBar>
      }
    >
      <QueryState {...firstLoadOf(...choices)}>
        <Hero {...hero} />
        <SentFields sent={form.sent}>
          {children}
          <AfterLists lists={reads}>
            <ProductLines
              ref={chosen}
              title={lines.title}
              empty={lines.empty}
              lines={lines.items}
              keyOf={({ key }) => key}
            >
              {lines.card}
            </ProductLines>
          </AfterLists>
        </SentFields>
        <AfterLists lists={reads}>
          <FormSummary {...summary} />
        </AfterLists>
      </QueryState>
    </PageScreen>
  );
}

type HeroProps = {
  Icon: IconShape;
  title: string;
  description: string;
  /** What the document changes, or how careful to be with it; the status gives the colour. */
  risk: { label: string; status: string };
};

function Hero({ Icon, title, description, risk }: HeroProps) {
  return (
    <SurfaceCard>
      <CardHead large start={<IconTile Icon={Icon} />} title={title} end={<StatusBadge {...risk} />} />
      <AppText size="sm" color="secondary">
        {description}
      </AppText>
    </SurfaceCard>
  );
}
