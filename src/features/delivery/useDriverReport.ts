import { useEffect, useRef } from 'react';
import { hasDriverRole, useCanAccess } from '@/frame/access';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import type { DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import { deliveryLocationReport } from '@/frame/api/warehouse/deliveryTrack';
import { Permissions } from '@/frame/permissions';
import { useSessionStore, withinSession } from '@/frame/session';
import { currentPosition } from '@/platform/position';
import { isDeliveryClosed } from './deliveryActions';

/**
 * Sends the office the position of a driver who looks at a task: once for each state of the task, without telling him.
 */
export function useDriverReport(id: number, task: DeliveryTaskRecord | null | undefined) {
  const isDriver = useSessionStore((session) => hasDriverRole(session.account));
  const reports = useCanAccess([Permissions.warehouseDeliveryLocationReport]) && isDriver;
  const reported = useRef('');
  useEffect(() => {
    if (!reports || !task || isDeliveryClosed(task)) return;
    const key = `${id}:${String(task.status ?? '').toLowerCase() || 'active'}`;
    if (reported.current === key) return;
    reported.current = key;
    const report = async () => {
      const reply = await withinSession(currentPosition());
      if (reply.outcome === 'found') {
        await warehouseApi.reportDeliveryLocation(deliveryLocationReport(id, task, reply.position));
      }
    };
    // Nobody has asked for it, so nobody is told that it failed.
    void report().catch(() => undefined);
  }, [reports, id, task]);
}
