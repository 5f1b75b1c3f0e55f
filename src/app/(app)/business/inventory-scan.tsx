export { InventoryScanScreen as default } from '@/features/scan/InventoryScanScreen';
