import { useQuery } from '@tanstack/react-query';
import { router, useIsFocused, type Href } from 'expo-router';
import Keyboard from 'lucide/dist/esm/icons/keyboard.mjs';
import ScanLine from 'lucide/dist/esm/icons/scan-line.mjs';
import Search from 'lucide/dist/esm/icons/search.mjs';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard as DeviceKeyboard, StyleSheet, type View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { scanPermissions, scanResolution } from '@/frame/api/warehouse/scan';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { HeaderIconButton } from '@/ui/AppTopBar';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { CardHead } from '@/ui/CardHead';
import { DetailActionBar } from '@/ui/DetailActionBar';
import { EmptyState } from '@/ui/EmptyState';
import { IconTile } from '@/ui/IconTile';
import { LabelledValue } from '@/ui/LabelledValue';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { PageScroller } from '@/ui/scrollContext';
import { SectionHeader } from '@/ui/SectionHeader';
import { refetchAll } from '@/ui/settlesOffline';
import { scrollToPart } from '@/ui/scrollToPart';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { onlyTarget, scanAddresses } from './scanAddresses';
import { ScannerView, useScanner } from './ScannerView';
import { ScanResults } from './ScanResults';

/** Finds what a label belongs to, and opens it where that is one record. */
export function InventoryScanScreen() {
  const { t } = useI18n();
  const canScan = useCanAccess(scanPermissions);
  const refusal = useRefusal([canScan, 'details.inventoryScan.permission.view']);
  const addresses = scanAddresses(useSessionStore((session) => session.permissions));
  const scanner = useScanner(canScan);
  const [typed, setTyped] = useState('');
  const [code, setCode] = useState('');
  const found = useQuery({ ...scanResolution(code), enabled: canScan && code !== '' });
  const answered = found.isSuccess && found.fetchStatus === 'idle';
  useOpenOnce(code, answered, onlyTarget(found.data, addresses));

  const search = (text: string) => {
    const wanted = text.trim();
    if (!wanted) return;
    DeviceKeyboard.dismiss();
    setTyped(wanted);
    setCode(wanted);
  };

  return (
    <PageScreen
      title={t('details.inventoryScan.title.page')}
      subtitle={code ? t('details.inventoryScan.subtitle.filtered') : undefined}
      right={
        <HeaderIconButton
          Icon={Search}
          accessibilityLabel={t('operations.warehouse.tab.inventory')}
          onPress={() => router.push({ pathname: '/(app)/business/warehouse/[task]', params: { task: 'inventory' } })}
        />
      }
      refusal={refusal}
      onRefresh={code ? () => refetchAll(found) : undefined}
      refreshLabel={t('details.inventoryScan.refresh.pull')}
      refreshingLabel={t('details.inventoryScan.refresh.refreshing')}
      footer={
        // Within reach of the thumb that holds the phone.
        <DetailActionBar>
          {scanner.visible ? (
            <Button tone="ghost" onPress={scanner.close} style={styles.wide}>
              {t('common.close')}
            </Button>
          ) : (
            <Button Icon={ScanLine} onPress={scanner.open} style={styles.wide}>
              {t('details.inventoryScan.action.scan')}
            </Button>
          )}
        </DetailActionBar>
      }
    >
      <SurfaceCard>
        <CardHead start={<IconTile Icon={ScanLine} />} title={t('details.inventoryScan.title.onSiteScan')} />
        <AppText size="xs" color="secondary">
          {t('details.inventoryScan.description.scanScope')}
        </AppText>
        {scanner.visible ? (
          <ScannerView
            onClose={scanner.close}
            onCode={(scanned) => {
              scanner.close();
              search(scanned);
            }}
          />
        ) : null}
      </SurfaceCard>
      <SurfaceCard>
        <CardHead start={<IconTile Icon={Keyboard} />} title={t('details.inventoryScan.title.manualSearch')} />
        <AppText size="xs" color="secondary">
          {t('details.inventoryScan.description.manualSearch')}
        </AppText>
        <TextField
          label={t('details.inventoryScan.field.scanKeyword')}
          placeholder={t('details.inventoryScan.placeholder.searchValue')}
          returnKeyType="search"
          selectTextOnFocus
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={() => search(typed)}
        />
        <Button tone="secondary" disabled={!typed.trim()} loading={found.isFetching} onPress={() => search(typed)}>
          {t('details.inventoryScan.action.search')}
        </Button>
      </SurfaceCard>
      {code ? (
        <>
          <ResultsHeader code={code} ready={!found.isPending} />
          <SurfaceCard>
            <LabelledValue label={t('details.inventoryScan.field.currentQuery')} value={code} color="accent" />
          </SurfaceCard>
          <QueryState {...loadStateOf(found)}>
            <ScanResults result={found.data} addresses={addresses} />
          </QueryState>
        </>
      ) : (
        <EmptyState
          title={t('details.inventoryScan.empty.readyTitle')}
          description={t('details.inventoryScan.empty.readyDescription')}
        />
      )}
    </PageScreen>
  );
}

/** Scrolls into sight when something was found: the camera's picture may fill the screen. */
function ResultsHeader({ code, ready }: { code: string; ready: boolean }) {
  const { t } = useI18n();
  const page = use(PageScroller);
  const header = useRef<View>(null);
  useEffect(() => {
    if (ready) scrollToPart(page, header);
  }, [page, code, ready]);
  return <SectionHeader ref={header} title={t('details.inventoryScan.section.results')} />;
}

/**
 * Opens the one record that a search finds, once and by its first answer: Back leads to what was found, and what a later
 * read finds there opens nothing.
 */
function useOpenOnce(code: string, answered: boolean, target: Href | undefined) {
  const inFront = useIsFocused();
  const last = useRef({ answered: '', opened: '' });
  const open = useEffectEvent(() => {
    if (last.current.answered === code) return;
    last.current.answered = code;
    const found = `${code}:${JSON.stringify(target)}`;
    if (!target || last.current.opened === found) return;
    last.current.opened = found;
    router.push(target);
  });
  useEffect(() => {
    if (inFront && answered) open();
  }, [inFront, answered, code]);
}

const styles = StyleSheet.create({ wide: { flex: 1 } });
