import { useQuery, useQueryClient, type QueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { deliveryTaskDetail, deliveryTaskLists, type DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import { deliveryWorkbench } from '@/frame/api/warehouse/deliveryWorkbench';
import { positiveId } from '@/frame/positiveId';
import { asArray, type PagedResult } from '@/frame/values';
import { useOnline } from '@/ui/useOnline';

/** Reads a delivery. Without a network, one that was never opened shows what the driver's lists say of it. */
export function useDeliveryTask(id: number, enabled: boolean) {
  const queryClient = useQueryClient();
  const online = useOnline();
  // What is in sight stays there until the whole record comes.
  const [wasOffline, setWasOffline] = useState(!online);
  if (!online && !wasOffline) setWasOffline(true);
  const placeholderData = enabled && wasOffline ? () => listedTask(queryClient, id) : undefined;
  return useQuery({ ...deliveryTaskDetail(id), enabled, placeholderData });
}

function listedTask(queryClient: QueryClient, id: number): DeliveryTaskRecord | undefined {
  const lists = queryClient.getQueriesData<PagedResult<DeliveryTaskRecord>>({ queryKey: deliveryTaskLists });
  const next = queryClient.getQueryData(deliveryWorkbench.queryKey)?.nextTasks;
  return [...lists.map(([, rows]) => rows), next].flatMap(asArray).find((row) => positiveId(row) === id);
}
