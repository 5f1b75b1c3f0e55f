import { inAll, type Text } from '../words';

export const productCategoryNames = [
  inAll('叶菜', '葉菜', 'Leaf vegetables', 'Sayuran daun', '葉物野菜', 'Blattgemüse'),
  inAll('根茎类', '根莖類', 'Root vegetables', 'Umbi-umbian', '根菜', 'Wurzelgemüse'),
  inAll('茄果瓜类', '茄果瓜類', 'Fruit vegetables', 'Sayuran buah', '果菜', 'Fruchtgemüse'),
  inAll('菌菇', '菇類', 'Mushrooms', 'Jamur', 'きのこ', 'Pilze'),
  inAll('水果', '水果', 'Fruit', 'Buah', '果物', 'Obst'),
  inAll('水产', '水產', 'Fish and seafood', 'Ikan dan hasil laut', '魚介', 'Fisch und Meeresfrüchte'),
  inAll('肉禽', '肉類與家禽', 'Meat and poultry', 'Daging dan unggas', '肉類', 'Fleisch und Geflügel'),
  inAll('乳品和蛋类', '乳品與蛋類', 'Dairy and eggs', 'Susu dan telur', '乳製品・卵', 'Milchprodukte und Eier'),
  inAll('豆腐和面条', '豆腐與麵條', 'Tofu and noodles', 'Tahu dan mi', '豆腐・麺', 'Tofu und Nudeln'),
  inAll('香草和香料', '香草與香料', 'Herbs and spices', 'Rempah dan bumbu', 'ハーブ・香辛料', 'Kräuter und Gewürze'),
  inAll('干货', '乾貨', 'Dry goods', 'Bahan kering', '乾物', 'Trockenwaren'),
  inAll('饮料', '飲料', 'Drinks', 'Minuman', '飲料', 'Getränke'),
];

export const customerGroupNames = [
  inAll('餐厅', '餐廳', 'Restaurants', 'Restoran', 'レストラン', 'Restaurants'),
  inAll('酒店', '飯店', 'Hotels', 'Hotel', 'ホテル', 'Hotels'),
  inAll('食堂', '員工餐廳', 'Canteens', 'Kantin', '社員食堂', 'Kantinen'),
  inAll('商店', '商店', 'Shops', 'Toko', '小売店', 'Läden'),
] as const;

export const supplierCategoryNames = [
  inAll('农场', '農場', 'Farms', 'Pertanian', '農家', 'Höfe'),
  inAll('渔业', '漁業', 'Fisheries', 'Perikanan', '水産業者', 'Fischereien'),
  inAll('批发商', '批發商', 'Wholesale', 'Grosir', '卸売業者', 'Großhandel'),
];

export const unitNames = {
  kg: 'kg',
  case: inAll('箱', '箱', 'case', 'dus', 'ケース', 'Karton'),
  piece: inAll('个', '個', 'piece', 'buah', '個', 'Stück'),
  bunch: inAll('把', '把', 'bunch', 'ikat', '束', 'Bund'),
  head: inAll('颗', '顆', 'head', 'bonggol', '玉', 'Kopf'),
  pack: inAll('包', '包', 'pack', 'pak', 'パック', 'Pack'),
  block: inAll('块', '塊', 'block', 'potong', '丁', 'Block'),
  tray: inAll('盘', '盤', 'tray', 'papan', 'トレー', 'Platte'),
  crate: inAll('筐', '籃', 'crate', 'krat', '箱', 'Kasten'),
  litre: inAll('升', '公升', 'litre', 'liter', 'リットル', 'Liter'),
  g: 'g',
} satisfies Record<string, Text>;

export type UnitName = keyof typeof unitNames;

export const regionNames = {
  Harbour: inAll('港口区', '港口區', 'Harbour', 'Pelabuhan', '港地区', 'Hafen'),
  North: inAll('北区', '北區', 'North', 'Utara', '北地区', 'Nord'),
  South: inAll('南区', '南區', 'South', 'Selatan', '南地区', 'Süd'),
};

export type Region = keyof typeof regionNames;

export const driverCategoryNames = [
  inAll('市内配送', '市內配送', 'City tours', 'Rute dalam kota', '市内便', 'Stadttouren'),
  inAll('城郊配送', '市郊配送', 'Country tours', 'Rute luar kota', '郊外便', 'Landtouren'),
] as const;
