declare module 'lucide/dist/esm/icons/*' {
  const shape: import('@/ui/IconDrawing').IconShape;
  export default shape;
}
