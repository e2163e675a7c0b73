const GENERICA = { interactionTypeCode: 1, interactionTypeDesc: "Interacción genérica" };
const CUPON = { interactionTypeCode: 2, interactionTypeDesc: "Interacción de cupón" };
const CHEQUE = { interactionTypeCode: 3, interactionTypeDesc: "Interacción cheque regalo" };
const PRODUCTO = { interactionTypeCode: 4, interactionTypeDesc: "Interacción de producto" };

type Row = [interactionCode: number, type: typeof GENERICA, interactionDesc: string];

const INTERACTIONS: Partial<Record<string, Row>> = {
  ANYADIR_FAVORITO: [4001, GENERICA, "Zod Azudezeru_selección"],
  VER_TICKET_ELECTRONICO: [4002, GENERICA, "VER_TICKET_ELECTRONICO"],
  TURNO_ACCEDER_SECCIONES: [4003, GENERICA, "Entrar en sección Gestión del turno"],
  MOSTRAR_OFERTA_DEL_DIA: [4004, GENERICA, "Mis Ofertas/Mis Cupones Ahorro"],
  Consultar_LDC: [4005, GENERICA, "Consultar Mis listas de la compra"],
  CLICK_BANNER: [4006, GENERICA, "CLICK_BANNER"],
  TURNO_SOLICITAR_CAR: [4010, GENERICA, "El usuario que pide turno en Carnicería"],
  TURNO_SOLICITAR_CHA: [4011, GENERICA, "El usuario que pide turno en Charcutería"],
  TURNO_SOLICITAR_PES: [4012, GENERICA, "El usuario que pide turno en Pescadería"],
  GUARDAR_OTRA_OFERTA: [4013, CUPON, "Mis Cupones Ahorro_basket (Guarda un producto de MCAh en basket)"],
  ANYADIR_LDC_MIS_CUPONES: [4014, CUPON, "Mis Cupones Ahorro_detalle artículo_boton añadir lista"],
  MOSTRAR_CHEQUE_DESDE_MENU: [4017, CHEQUE, "Entrar en Mi Cheque Regalo desde Menú principal"],
  ANYADIR_LDC_MIS_FAVORITOS: [4018, PRODUCTO, "Zod Azudezeru_detalle artículo_boton añadir lista"],
  MIS_FAVORITOS_CONSULTAR: [4019, PRODUCTO, "Mis Ofertas/Zod Azudezeru_consultar"],
  CAMBIAR_CANAL: [4020, GENERICA, "Cambia de canal de comunicación (postal/on line)"],
  VER_PREF_CAMBIO_CANAL: [
    4021,
    GENERICA,
    "El usuario abre Mis Preferencias desde el diálogo añadido en la incidencia RUVIZIHORA-1935",
  ],
  CAMBIO_CANAL_DESDE_DIALOGO: [
    4022,
    GENERICA,
    "El usuario cambia de canal tras haber ido a Mis Preferencias desde el diálogo añadido en RUVIZIHORA-1935",
  ],
  LECTOR_CODIGO_BARRAS: [4023, GENERICA, "Abrir el lector de QR, sea desde la home o desde el buscador"],
  BUSQUEDA_CODIGO_BARRAS: [4024, GENERICA, "Búsqueda de producto por código de barra en lector"],
  MICROFONO: [4025, GENERICA, "Abrir micrófono"],
  BUSQUEDA_MICROFONO: [4026, GENERICA, "Búsqueda de producto desde el micrófono"],
  MENU_TIENDA: [4027, GENERICA, "Abrir Tol desde menú inferior"],
  TUS_MAS_COMPRADOS_TIENDA: [4028, GENERICA, "Pulsar botón Mis Más comprados"],
  VER_MIS_LISTAS: [4029, GENERICA, "Entrar a Mis Listas desde icono en menú inferior de home"],
  VER_TARJETA: [4030, GENERICA, "Entrar a Tarjeta Socio-Cliente desde home"],
};

/** What the personalisation service calls an action; nothing for one that it does not tell apart. */
export function getEventCodes(action: string) {
  const row = INTERACTIONS[action];
  if (!row) return undefined;
  const [interactionCode, type, interactionDesc] = row;
  return { interactionCode, interactionDesc, ...type };
}
